import { Asset } from 'expo-asset';
import { faceFiles, type Face } from './faceFiles';

/** The browser fetches a face when a text first uses it, and shows the text meanwhile. */
const rules = Object.entries(faceFiles).map(
  ([face, file]) =>
    `@font-face{font-family:"${face}";src:local("${face}"),url("${Asset.fromModule(file).uri}");font-display:swap}`,
);
const sheet = document.createElement('style');
sheet.textContent = rules.join('\n');
document.head.append(sheet);

export const familyOf = (face: Face): string => `${face}, system-ui, sans-serif`;
