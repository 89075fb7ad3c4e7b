import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { showAlert } from '../../../../platform/layers/alert';
import { speechRecognition } from '../../../../platform/media/speechRecognition';
import { uiAppActions } from '../../../actions';

/** So long nothing more may be said before a question counts as whole. */
const PAUSE = 2000;

const FAILED = 'Lỗi xảy ra trong quá trình ghi âm. Vui lòng thử lại.';
/** Nobody spoke, or the user has left. */
const USUAL_ENDS = ['no-speech', 'aborted'];

/** Listens to a question and hands it on once it has been said. */
export function useSpokenQuestion(onQuestion: (text: string) => void, listensAtOnce: boolean) {
  const dispatch = useDispatch();
  const [isListening, setListening] = useState(false);

  async function listen() {
    dispatch(uiAppActions.ui.updateAudioSelected(null));
    try {
      await speechRecognition.start('vi-VN');
    } catch {
      const isAvailable = speechRecognition.isAvailable();
      showAlert(isAvailable ? FAILED : 'Thiết bị này không nhận dạng được giọng nói. Bạn hãy nhập hoặc chọn câu hỏi.');
    }
  }

  function stop() {
    setListening(false);
    try {
      speechRecognition.stop();
    } catch {
      showAlert('Lỗi xảy ra trong ghi âm. Vui lòng thử lại.');
    }
  }

  const begin = useEffectEvent(() => {
    if (listensAtOnce) void listen();
  });
  const send = useEffectEvent((text: string) => onQuestion(text));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    speechRecognition.listen({
      onStart: () => setListening(true),
      onEnd: () => setListening(false),
      // A browser tells only now that it may not listen, or can't reach its recogniser.
      onError: (reason) => {
        if (!USUAL_ENDS.includes(reason)) showAlert(FAILED);
      },
      onResults: ([text = '']) => {
        clearTimeout(timer);
        timer = setTimeout(() => {
          setListening(false);
          send(text);
        }, PAUSE);
      },
    });
    begin();
    // What was said just before leaving is still asked.
    return () => {
      speechRecognition.destroy();
      speechRecognition.removeListeners();
    };
  }, []);

  return { isListening, toggle: () => (isListening ? stop() : void listen()) };
}
