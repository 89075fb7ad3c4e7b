import { useEffect, useRef, useState } from 'react';
import { openAudio, type AudioPlayer } from '../../../platform/media/audio';

/** Still to be heard, awaited, playing, paused, and heard for the first time. */
export type Listening = 'read' | 'wait' | 'reading' | 'stop' | 'reload';

/**
 * One sound with one button. It is opened at the first press and then kept; what can't be played is forgotten, so that
 * the next press begins anew.
 */
export function useListening(afterFirst: 'read' | 'reload', onFault: () => void) {
  const player = useRef<AudioPlayer>(undefined);
  const [status, setStatus] = useState<Listening>('read');
  const atEnd = useRef<Listening>(afterFirst);

  const close = () => {
    player.current?.remove();
    player.current = undefined;
  };
  useEffect(() => close, []);

  const giveUp = () => {
    close();
    setStatus('read');
  };
  const open = (address: string) => {
    atEnd.current = afterFirst;
    const opened = openAudio(address, {
      onLoad: () => setStatus('reading'),
      onEnd: () => {
        setStatus(atEnd.current);
        atEnd.current = 'read';
      },
      onError: () => {
        // A player may tell of one fault twice.
        if (player.current !== opened) return;
        giveUp();
        onFault();
      },
    });
    player.current = opened;
    opened.play();
  };
  /** `begin` has to lead to `open` or `giveUp`. */
  const press = (begin: () => void) => {
    if (status === 'wait') return;
    if (!player.current) {
      setStatus('wait');
      return begin();
    }
    if (status === 'reading') player.current.pause();
    else player.current.play();
    setStatus(status === 'reading' ? 'stop' : 'reading');
  };
  const replay = () => {
    atEnd.current = 'read';
    player.current?.seek(0);
    player.current?.play();
    setStatus('reading');
  };
  return { status, open, giveUp, press, replay };
}
