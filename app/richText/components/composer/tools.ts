import type { ReactNode } from 'react';
import type { StyleReport } from '../../editorPage';
import type { EditorBridge } from './EditorWebView';

/** What the buttons around the editor work with. */
export interface EditorTools {
  invoke: EditorBridge;
  /** What holds at the caret or in the selected text. */
  report: StyleReport;
  /** Shows a sheet to choose from. It gets the function that closes it. */
  open: (sheet: (onClose: () => void) => ReactNode) => void;
}

/** The value that the whole selection has of an attribute such as "color". */
export const valueOf = ({ fillInlineStyle }: StyleReport, attribute: string) =>
  fillInlineStyle.find((style) => style.startsWith(`${attribute}:`))?.slice(attribute.length + 1);
