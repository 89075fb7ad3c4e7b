import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { PermissionsAndroid, Platform } from 'react-native';
import { showAlert } from './alert';

export type Permission = 'microphone' | 'camera' | 'readPhotos' | 'writeFiles' | 'position';
export interface Rationale {
  title: string;
  message: string;
}

/** Asks if needed. The rationale is shown to who has refused before. */
export async function requestPermission(permission: Permission, rationale?: Rationale): Promise<boolean> {
  if (permission === 'position') return requestPosition(rationale);
  const name = nameOf(permission);
  if (!name) return true;
  // Who lets the app see chosen photos only would have to choose again each time.
  if (permission === 'readPhotos' && (await seesChosenPhotos())) return true;
  const answer = await PermissionsAndroid.request(name, rationale && { ...rationale, buttonPositive: 'OK' });
  return answer === PermissionsAndroid.RESULTS.GRANTED || (permission === 'readPhotos' && seesChosenPhotos());
}

/** An approximate position will do. Some phones ignore who asks for the exact one alone. */
async function requestPosition(rationale?: Rationale) {
  const { status, canAskAgain } = await getForegroundPermissionsAsync();
  if (rationale && status === 'denied' && canAskAgain) {
    const { title, message } = rationale;
    await new Promise<void>((resolve) => showAlert(title, message, [{ text: 'OK', style: 'cancel', onPress: resolve }]));
  }
  return (await requestForegroundPermissionsAsync()).granted;
}

const seesChosenPhotos = () => PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.READ_MEDIA_VISUAL_USER_SELECTED);

function nameOf(permission: Exclude<Permission, 'position'>) {
  // Elsewhere the facility itself asks when it is used.
  if (Platform.OS !== 'android') return undefined;
  const { RECORD_AUDIO, CAMERA, READ_MEDIA_IMAGES, READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  switch (permission) {
    case 'microphone': return RECORD_AUDIO;
    case 'camera': return CAMERA;
    case 'readPhotos': return Platform.Version >= 33 ? READ_MEDIA_IMAGES : READ_EXTERNAL_STORAGE;
    // Since Android 11 an app may save without asking, and asking is always refused.
    case 'writeFiles': return Platform.Version >= 30 ? undefined : WRITE_EXTERNAL_STORAGE;
  }
}
