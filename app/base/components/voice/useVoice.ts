import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { uiAppActions } from '../../../messenger/actions';
import { getAudioSelected } from '../../../messenger/selectors';
import { openAudio, type AudioPlayer } from '../../../platform/media/audio';
import type { Id } from '../../types';

// A bubble that scrolls back into view has its width at once.
const durations = new Map<string, number>();

/** Plays what somebody has spoken. Of all of them, only the one started last plays. */
export function useVoice(url: string, id: Id) {
  const dispatch = useDispatch();
  const isSelected = useSelector(getAudioSelected) === id;
  const player = useRef<AudioPlayer>(undefined);
  const [duration, setDuration] = useState(() => durations.get(url) ?? 0);
  const [position, setPosition] = useState(0);
  const [isStarted, setStarted] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    const opened = openAudio(url, {
      onLength: (seconds) => {
        durations.set(url, seconds);
        setDuration(seconds);
      },
      onProgress: setPosition,
      onEnd: () => {
        setStarted(false);
        setPosition(0);
      },
      onError: () => {
        setStarted(false);
        setFailed(true);
      },
    });
    player.current = opened;
    return () => opened.remove();
  }, [url]);

  const isPlaying = isStarted && isSelected;
  useEffect(() => {
    if (isSelected) return;
    player.current?.pause();
    player.current?.seek(0);
  }, [isSelected]);

  const toggle = () => {
    if (isPlaying) player.current?.pause();
    else player.current?.play();
    setStarted(!isPlaying);
    setFailed(false);
    if (!isSelected) setPosition(0);
    dispatch(uiAppActions.ui.updateAudioSelected(id));
  };
  const progress = isSelected && duration > 0 ? Math.min(position / duration, 1) : 0;
  return { duration, progress, isPlaying, hasFailed, toggle };
}
