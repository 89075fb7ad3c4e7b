import { entityTypes } from './document';

/** What a stored file becomes in a text. Files of other kinds can't be part of one. */
export const mediaTypes: ReadonlyMap<string, string> = new Map([
  ['image/png', entityTypes.image],
  ['image/jpg', entityTypes.image],
  ['image/jpeg', entityTypes.image],
  ['video/mp4', entityTypes.video],
  ['video/mp3', entityTypes.video],
  ['video/3gp', entityTypes.video],
  // As phones call it.
  ['video/3gpp', entityTypes.video],
]);
