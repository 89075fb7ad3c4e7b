import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '../../../../base/types';
import { showAlert } from '../../../../platform/alert';
import { openAudio, type AudioPlayer } from '../../../../platform/audio';
import { getCurrentAnswer, hideAnswer, setCurrentAnswer, showAnswer, useCurrentAnswer } from './currentAnswer';

/** Speaks an answer: a new one by itself, any on request. One answer speaks at a time. */
export function useSpokenAnswer(messageId: Id, address: string, time: number) {
  const isCurrent = useCurrentAnswer() === messageId;
  const player = useRef<AudioPlayer>(undefined);
  const [isStarted, setStarted] = useState(false);
  const isSpeaking = isCurrent && isStarted;

  const start = () => {
    setCurrentAnswer(messageId);
    if (player.current) {
      player.current.play();
      return setStarted(true);
    }
    const opened = openAudio(address, {
      onLoad: () => {
        if (getCurrentAnswer() !== messageId) return;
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
    if (showAnswer(messageId, time) && address) start();
  });
  useEffect(() => {
    appear();
    return () => {
      player.current?.remove();
      player.current = undefined;
      hideAnswer(messageId);
    };
  }, [messageId]);

  useEffect(() => {
    if (!isCurrent) player.current?.pause();
  }, [isCurrent]);

  const toggle = () => {
    if (!isSpeaking) return start();
    player.current?.pause();
    setStarted(false);
    setCurrentAnswer(null);
  };
  return { isSpeaking, toggle };
}
