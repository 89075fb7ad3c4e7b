import { decodeHTMLStrict } from 'entities';

const REFERENCES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#x27;',
  '/': '&#x2f;',
  '\n': '&#xa;',
};

/** Texts travel to other clients in this form, so it must not change. */
export const escapeHtmlMarkup = (text: string) => text.replace(/[&<>"'/\n]/g, (character) => REFERENCES[character] ?? '');

export const encodeHtmlEntities = escapeHtmlMarkup;
export const decodeHtmlEntities = (text: string) => decodeHTMLStrict(text);
