import type { TextProps } from 'react-native';
import { openAddress } from './openAddress';

/** Makes a text a link. One that nothing on the phone opens does nothing. */
export const linkProps = (address: string): TextProps => ({ onPress: () => void openAddress(address).catch(() => undefined) });
