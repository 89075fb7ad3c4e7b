import { createStackNavigator } from '@react-navigation/stack';
import type { Id } from '../../../base/types';
import { MainSetLibModule, RNMdqMbHover } from '../../../platform/hostEvents';
import type { PhotoEntry } from '../../../platform/photos';
import { NavigationTree } from '../../../shell/navigation/NavigationTree';
import { useSendPhotos } from '../message/input/useSendPhotos';
import { SendImagesScreen } from './SendImagesScreen';

const { Navigator, Screen } = createStackNavigator<{ SendImagesScreen: undefined }>();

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
      <Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Screen name="SendImagesScreen">
          {() => <SendImagesScreen onSend={send} onBack={MainSetLibModule.stopWindow} />}
        </Screen>
      </Navigator>
    </NavigationTree>
  );
}
