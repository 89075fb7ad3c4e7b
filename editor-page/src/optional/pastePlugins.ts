import { plainDocument } from '../../../app/richText/document';
import { readContent, withData, type ContentBlock } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import { insertBlocks } from '../table/editing';
import { htmlToBlocks } from '../table/htmlToBlocks';

/** Takes over what other programs have copied; what was copied in the page itself keeps its usual way. */
const pasteWith = (read: (text: string, html: string) => ContentBlock[]) => (): EditorPlugin => {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    handlePastedText(text, html, state) {
      const { getEditorKey } = access.getEditorRef() as unknown as { getEditorKey(): string };
      const blocks = html && !html.includes(getEditorKey()) ? read(text, html) : [];
      if (blocks.length === 0) return 'not-handled';
      access.setEditorState(insertBlocks(state, blocks));
      return 'handled';
    },
  };
};

/** Tables come as paragraphs. */
export const pastePlugin = pasteWith((_, html) => htmlToBlocks(html).map((block) => withData(block, {})));

export const pasteWithoutStylePlugin = pasteWith((text) => readContent(plainDocument(text.replace(/\r\n?/g, '\n'))).getBlocksAsArray());
