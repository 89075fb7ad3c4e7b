import { StackActions } from '@react-navigation/native';
import { useState, type ComponentType } from 'react';
import { useStore, useSelector } from 'react-redux';
import { dial } from '../../base/components/dial';
import { ModalLayer } from '../../base/components/layers/ModalLayer';
import { lazyScreen } from '../../base/components/loading/lazyScreen';
import { logFailure } from '../../base/logFailure';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { appSelectors } from '../../organisation/selectors';
import { isIOS } from '../../platform/app';
import { openAddress } from '../../platform/links/openAddress';
import type { AppNavigation } from '../../shell/navigation/types';
import { convertURI } from '../convertURI';
import { readUserData } from '../readUserData';
import { readTileAction, type TileAction } from '../tileAction';
import { openOtherApp } from './openOtherApp';
import { reportPhoto, takeOrChoosePhoto } from './takePhoto';

const VoiceAssistant = lazyScreen('VoiceAssistant', async () => (await import('./VoiceAssistant')).VoiceAssistant);

export interface TileProps {
  app: PersistentMap;
  onPress: () => void;
}

interface ActionProps {
  appId: Id;
  navigation: AppNavigation;
}

/** Gives a mini app's tile what its address says that a press does. */
export function withAppAction<Props extends TileProps>(Tile: ComponentType<Props>) {
  return function AppWithAction({ appId, navigation, ...rest }: Omit<Props, keyof TileProps> & ActionProps) {
    const app = useSelector((state: RootState) => appSelectors.get(state, appId));
    const store = useStore<RootState>();
    const [showModalVoice, setShowModalVoice] = useState(false);
    const closeVoice = () => setShowModalVoice(false);
    if (!app) return null;

    const name = String(app.getIn(['data', 'name']) ?? '');
    const press = () => {
      // The second tap of a hurried finger would open the same once more.
      if (!navigation.isFocused()) return;
      const action = readTileAction(String(app.getIn(['data', 'url']) ?? ''), { isIOS });
      if (action?.does === 'listen') setShowModalVoice(true);
      else if (action) {
        const fill = async (address: string) => convertURI(address, await readUserData(store.getState()));
        act(action, { appId, name, navigation, fill });
      }
    };
    return (
      <>
        <Tile {...(rest as unknown as Props)} app={app} onPress={press} />
        {showModalVoice && (
          <ModalLayer label="Trợ lý giọng nói" onRequestClose={closeVoice}>
            <VoiceAssistant navigation={navigation} onClose={closeVoice} />
          </ModalLayer>
        )}
      </>
    );
  };
}

interface Pressed {
  appId: Id;
  name: string;
  navigation: AppNavigation;
  fill: (address: string) => Promise<string>;
}

function act(action: TileAction, { appId, name, navigation, fill }: Pressed) {
  const list = { header: name, appId };
  switch (action.does) {
    case 'reportPhoto':
      return reportPhoto(navigation);
    case 'readText':
      return takeOrChoosePhoto({ onPhoto: (response) => navigation.navigate('ReadText', { response }) }, { base64: true });
    case 'openApp':
      return openOtherApp(action, name);
    case 'listApps':
      return navigation.navigate('ListApp', list);
    case 'listAppsOnTop':
      return navigation.dispatch(StackActions.push('ListApp', list));
    case 'call':
      return dial(action.number, 'Không có số điện thoại hợp lệ. Vui lòng thử lại sau');
    case 'openLink':
      return void openAddress(action.address).catch((error: unknown) => logFailure('opening a link', error));
    case 'openPage': {
      const { address, needsCookie, isTemplate } = action;
      const open = (uri: string) => navigation.navigate('PageWebview', {
        appId,
        header: name.replace('\n', ' '),
        uri,
        ...(isTemplate && { statusbar: true }),
        ...(needsCookie && { tokenSSO: true }),
      });
      if (!isTemplate) return open(address);
      // Meanwhile another tap may have led away.
      return void fill(address)
        .then((uri) => navigation.isFocused() && open(uri))
        .catch((error: unknown) => logFailure('opening a web app', error));
    }
  }
}
