import { loadAsync } from 'expo-font';
import { logFailure } from '../../base/logFailure';
import { faceFiles, type Face } from './faceFiles';

// Nothing waits for them: a text drawn earlier shows the system's own face.
loadAsync(faceFiles).catch((error: unknown) => logFailure('Fonts not loaded', error));

export const familyOf = (face: Face): string => face;
