import { KeyboardRoot } from '../../base/components/richText/KeyboardAccessory';
import { DEEPLINK } from '../../settings/editions';
import { MainNavigator } from '../navigation/MainNavigator';
import { nativeRootWrapper } from './nativeRootWrapper';

/** The main app. Nothing here waits for the stored state: the start screen reads what it needs itself. */
export const TolmMobileApp = nativeRootWrapper(() => (
  <KeyboardRoot>
    <MainNavigator uriPrefix={`${DEEPLINK}://`} />
  </KeyboardRoot>
));
