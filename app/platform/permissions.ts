import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { PermissionsAndroid, Platform } from 'react-native';
import { showAlert } from './layers/alert';
import { askInTurn } from './turns';

export type Permission = 'microphone' | 'camera' | 'readPhotos' | 'writeFiles' | 'position' | 'phoneNumber';
export interface Rationale {
  title: string;
  message: string;
}

/** Asks if needed. The rationale is shown to people who have refused before. */
export const requestPermission = (permission: Permission, rationale?: Rationale) => askInTurn(() => request(permission, rationale));

/** Whether the user lets the app know where they are. Nobody is asked. */
export const isPositionAllowed = async () => (await getForegroundPermissionsAsync()).granted;

async function request(permission: Permission, rationale?: Rationale): Promise<boolean> {
  if (permission === 'position') return requestPosition(rationale);
  const name = nameOf(permission);
  if (!name) return true;
  // If the user lets the app see only chosen photos, asking again would make them choose anew each time.
  if (permission === 'readPhotos' && (await seesChosenPhotos())) return true;
  const answer = await PermissionsAndroid.request(name, rationale && { ...rationale, buttonPositive: 'OK' });
  return answer === PermissionsAndroid.RESULTS.GRANTED || (permission === 'readPhotos' && seesChosenPhotos());
}

/** An approximate position will do. Some phones ignore a request for the exact one alone. */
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
  const {
    RECORD_AUDIO, CAMERA, READ_MEDIA_IMAGES, READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE, READ_PHONE_NUMBERS, READ_PHONE_STATE,
  } = PermissionsAndroid.PERMISSIONS;
  switch (permission) {
    case 'microphone': return RECORD_AUDIO;
    case 'camera': return CAMERA;
    case 'readPhotos': return Platform.Version >= 33 ? READ_MEDIA_IMAGES : READ_EXTERNAL_STORAGE;
    case 'phoneNumber': return Platform.Version >= 30 ? READ_PHONE_NUMBERS : READ_PHONE_STATE;
    // Since Android 11 an app may save without asking, and asking is always refused.
    case 'writeFiles': return Platform.Version >= 30 ? undefined : WRITE_EXTERNAL_STORAGE;
  }
}
