import type { Permission, Rationale } from './permissions';

export type { Permission, Rationale } from './permissions';

/** The browser explains and asks in its own words; files need no permission there. */
export async function requestPermission(permission: Permission, _rationale?: Rationale): Promise<boolean> {
  if (permission === 'readPhotos' || permission === 'writeFiles') return true;
  try {
    const stream = await navigator.mediaDevices.getUserMedia(permission === 'camera' ? { video: true } : { audio: true });
    stream.getTracks().forEach((track) => track.stop());
    return true;
  } catch {
    return false;
  }
}
