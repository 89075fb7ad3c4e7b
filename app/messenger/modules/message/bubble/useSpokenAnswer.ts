import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Id, RootState } from '../../../../base/types';
import { announce } from '../../../../platform/announce';
import { showAlert } from '../../../../platform/layers/alert';
import { openAudio, type AudioPlayer } from '../../../../platform/media/audio';
import { uiAppActions } from '../../../actions';
import { getAudioSelected } from '../../../selectors';

/** Answers from before the start stay silent. */
let latest = Date.now();
/** Once the user has stopped an answer, new ones stay silent too. */
let isSilenced = false;
let shown = 0;

/** Speaks an answer: a new one by itself, any on request. Of all answers and voice messages, one plays at a time. */
export function useSpokenAnswer(messageId: Id, address: string, time: number, text: string) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isCurrent = useSelector(getAudioSelected) === messageId;
  const player = useRef<AudioPlayer>(undefined);
  const [isStarted, setStarted] = useState(false);
  const isSpeaking = isCurrent && isStarted;

  const start = () => {
    isSilenced = false;
    dispatch(uiAppActions.ui.updateAudioSelected(messageId));
    if (player.current) {
      player.current.play();
      return setStarted(true);
    }
    const opened = openAudio(address, {
      onLoad: () => {
        if (getAudioSelected(store.getState()) !== messageId) return;
        opened.play();
        setStarted(true);
      },
      onEnd: () => setStarted(false),
      onError: () => {
        setStarted(false);
        // The next press tries it anew.
        player.current = undefined;
        opened.remove();
        showAlert('Lỗi tập tin mời bạn thử lại');
      },
    });
    player.current = opened;
  };

  const appear = useEffectEvent(() => {
    shown += 1;
    if (time <= latest) return;
    latest = time;
    // Whoever has a screen reader still hears what that says.
    if (isSilenced) announce(text);
    else start();
  });
  useEffect(() => {
    appear();
    return () => {
      player.current?.remove();
      player.current = undefined;
      shown -= 1;
      // Who comes back to the conversation hears its answers again.
      if (shown === 0) isSilenced = false;
    };
  }, [messageId]);

  useEffect(() => {
    if (!isCurrent) player.current?.pause();
  }, [isCurrent]);

  const toggle = () => {
    if (!isSpeaking) return start();
    player.current?.pause();
    setStarted(false);
    isSilenced = true;
  };
  return { isSpeaking, toggle };
}
