import type { Id } from '../../base/types';
import { useSendPhotos } from '../../messenger/modules/message/input/useSendPhotos';
import { SendImagesScreen } from '../../messenger/modules/message/media/SendImagesScreen';
import { MainSetLibModule, RNMdqMbHover } from '../../platform/host/hostEvents';
import type { PhotoEntry } from '../../platform/media/photos';
import { NavigationTree } from '../navigation/NavigationTree';
import { createStack } from '../navigation/stack';

const { Navigator, Screen } = createStack<{ SendImagesScreen: undefined }>();

/** The window that sends photos into a conversation. */
export function ImagePicker({ threadId }: { threadId: Id }) {
  const sendPhotos = useSendPhotos(threadId);
  const send = (photos: PhotoEntry[]) => {
    sendPhotos(photos);
    MainSetLibModule.stopWindow();
    // There one sees them go.
    RNMdqMbHover.open(threadId);
  };
  return (
    <NavigationTree key={threadId}>
      <Navigator>
        <Screen name="SendImagesScreen">
          {() => <SendImagesScreen onSend={send} onBack={MainSetLibModule.stopWindow} />}
        </Screen>
      </Navigator>
    </NavigationTree>
  );
}
