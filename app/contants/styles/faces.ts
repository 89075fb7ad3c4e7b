import { loadAsync } from 'expo-font';
import { log } from '../../platform/log';
import { faceFiles, type Face } from './faceFiles';

// Nothing waits for them: a text drawn earlier shows the system's own face.
loadAsync(faceFiles).catch((error: unknown) => log.error('Fonts not loaded', { error }));

export const familyOf = (face: Face): string => face;
