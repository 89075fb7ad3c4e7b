import { KeyboardRoot } from '../../base/components/richText/KeyboardAccessory';
import { DEEPLINK } from '../../settings/editions';
import { MainNavigator } from '../navigation/MainNavigator';
import { nativeRootWrapper } from './nativeRootWrapper';

/** The main app. Its start screen waits for the stored state. */
export const TolmMobileApp = nativeRootWrapper(() => (
  <KeyboardRoot>
    <MainNavigator uriPrefix={`${DEEPLINK}://`} />
  </KeyboardRoot>
));
