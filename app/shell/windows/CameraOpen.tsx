import { useRef } from 'react';
import { CameraModal } from '../../base/components/photos/CameraModal';
import type { Id } from '../../base/types';
import { useSendPhotos } from '../../messenger/modules/message/input/useSendPhotos';
import { MainSetLibModule, RNMdqMbHover } from '../../platform/host/hostEvents';
import type { PhotoEntry } from '../../platform/media/photos';

/** The window that takes a photo for a conversation. */
export function CameraOpen({ threadId }: { threadId: Id }) {
  const sendPhotos = useSendPhotos(threadId);
  const isSent = useRef(false);
  const send = (photo: PhotoEntry) => {
    sendPhotos([photo]);
    isSent.current = true;
  };
  const close = () => {
    MainSetLibModule.stopWindow();
    // There one sees it go.
    if (isSent.current) RNMdqMbHover.open(threadId);
  };
  // Another thread from the host gets none of this one's photos.
  return <CameraModal key={threadId} isVisible onSend={send} onCloseModal={close} />;
}
