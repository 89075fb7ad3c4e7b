import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logFailure } from '../../../../base/logFailure';
import type { Id, RootState } from '../../../../base/types';
import { localFiles } from '../../../../files/localFiles';
import { showAlert } from '../../../../platform/layers/alert';
import type { RecordedFile } from '../../../../platform/media/recorder';
import { messageUI, uiApp2Actions, uiAppActions } from '../../../actions';
import { isRecordingTo, progressOf } from './recording';
import { VoiceTake } from './VoiceTake';

const HOLD = 400;

const voiceMessage = (threadId: Id, { uri, type }: RecordedFile) => {
  // By this name other clients know a voice from other files.
  const files = localFiles([{ url: uri, mime: type, name: 'record' }]);
  return messageUI.sendMessage({ threadId, content: '', files, quote: '', sendAttachLocal: true });
};

/** Records a voice message to a thread, and sends it. */
export function useVoiceMessage(threadId: Id, onStart: () => void) {
  const dispatch = useDispatch();
  const isRecording = useSelector((state: RootState) => isRecordingTo(state, threadId));
  const take = useRef<VoiceTake>(undefined);

  /** Tells whether there is something to send. */
  const end = (isWanted: boolean): boolean => {
    const ended = take.current;
    take.current = undefined;
    if (!ended) return false;
    dispatch(uiApp2Actions.ui.updateStatusPress(false));
    dispatch(uiAppActions.ui.updateHoldStatus(false));
    if (!isWanted || ended.length < 1) {
      ended.discard().catch((error: unknown) => logFailure('ending a recording', error));
      return false;
    }
    ended.finish().then(
      (file) => dispatch(voiceMessage(threadId, file)),
      (error: unknown) => {
        logFailure('recording', error);
        showAlert('Không gửi được tin nhắn thoại', 'Vui lòng ghi âm lại.');
      },
    );
    return true;
  };

  /** Starts once the microphone is ready and the button was held long enough, if it still is then. */
  const begin = async (isHeld: boolean) => {
    // A second press may come while the microphone is still opening.
    end(false);
    const own = new VoiceTake();
    take.current = own;
    try {
      await Promise.all([own.opened, isHeld && new Promise((resolve) => setTimeout(resolve, HOLD))]);
      if (take.current !== own) return;
      // Nothing that plays here shall be recorded.
      dispatch(uiAppActions.ui.updateAudioSelected(null));
      await own.start((seconds) => dispatch(uiAppActions.ui.updateProgress(progressOf(seconds))));
    } catch (error) {
      if (take.current !== own) return;
      take.current = undefined;
      logFailure('recording', error);
      showAlert('Không ghi âm được', 'Hãy cho phép ứng dụng dùng micrô rồi thử lại.');
      return;
    }
    // Touching the conversation has selected it; a key press hasn't.
    dispatch(uiAppActions.ui.updateThreadSelected(threadId));
    dispatch(uiAppActions.ui.updateProgress(0));
    dispatch(uiApp2Actions.ui.updateStatusPress(isHeld));
    dispatch(uiAppActions.ui.updateHoldStatus(true));
    onStart();
  };

  /** Stops here, and leaves it to another press to send what was said. */
  const interrupt = () => {
    if (!take.current?.length) return void end(false);
    take.current.finish().catch((error: unknown) => logFailure('recording', error));
    dispatch(uiApp2Actions.ui.updateStatusPress(false));
  };

  const cancel = useEffectEvent(() => void end(false));
  // The overlay and the back key cancel by the state alone.
  useEffect(() => {
    if (!isRecording) cancel();
  }, [isRecording]);
  useEffect(() => () => cancel(), []);

  return { isRecording, begin, end, interrupt };
}
