import { entityTypes } from '../../../app/richText/document';
import type { UploadedFile } from '../../../app/richText/editorPage';
import { mediaTypes } from '../../../app/richText/mediaTypes';
import type { EditorState } from '../engine';
import { addEntity } from './insertions';

/** Says to readers that the sizes are parts of the text's width in per cent. */
export const VERSION_CURRENT = '1.1.0';

/** A picture is never shown larger than it is, nor wider than the text. Files of other kinds change nothing. */
export function insertImage(state: EditorState, { data }: UploadedFile, contentWidth: number): EditorState {
  const type = mediaTypes.get(data.mime);
  if (!type) return state;
  if (type === entityTypes.video) return addEntity(state, { version: VERSION_CURRENT, width: 100, ...data }, type);
  const share = data.width && contentWidth ? Math.round((100 * data.width) / contentWidth) : 100;
  const size = { 'width-original': data.width, 'height-original': data.height };
  return addEntity(state, { version: VERSION_CURRENT, ...size, ...data, width: Math.min(share, 100) }, type);
}
