import { expect, test } from 'vitest';
import { FieldStore } from '../../../base/components/richText/FieldStore';
import { addMention } from '../../../base/components/richText/mentions';
import { toPersistent } from '../../../base/persistent';
import type { Comment } from '../../types';
import { editableText, mentionsOf, quoteOf } from './commentText';
import { readQuote } from './quotedComment';

const comment = (data: object) => toPersistent({ data: { id: '1', userId: '7', createdTime: 5, fVersion: '1', contentMd: '{}', ...data }, fetchStatus: 'normal' }) as unknown as Comment;
const legacy = encodeURIComponent(JSON.stringify({
  blocks: [{ text: 'Chào' }, { text: '😀 Bé Ba', entityRanges: [{ offset: 2, length: 5, key: 0 }] }],
  entityMap: { 0: { type: 'mention', data: { id: '9' } } },
}));

test.each([
  ['after a word', 'hello @ab', { offset: 6, length: 9 }],
  ['after an emoji, which counts as one letter', '😀 @ab', { offset: 2, length: 9 }],
  ['in its second line', '😀\n@ab', { offset: 3, length: 9 }],
])('a comment that mentions somebody %s keeps them through an edit', (_, typed, place) => {
  const field = new FieldStore(typed);
  addMention(field, { id: '12', fullName: 'Abc Defgh' });
  const contentMd = mentionsOf(field.getValue());
  expect(JSON.parse(contentMd)).toEqual({ entities: [{ ...place, type: 'MENTION', data: { id: '12' } }] });
  expect(editableText(comment({ content: field.text, contentMd }))).toEqual(field.getValue());
});

test('a comment of an older form is edited and quoted as it is read, and an answer carries no other answer', () => {
  const old = comment({ content: legacy, fVersion: '', quote: 'x'.repeat(5000) });
  expect(editableText(old)).toEqual({ text: 'Chào\n😀 Bé Ba', marks: [{ start: 8, end: 13, styles: ['mention', '9'] }] });
  expect(quoteOf(old).length).toBeLessThan(400);
  expect(readQuote(quoteOf(old))).toEqual({ content: 'Chào\n😀 Bé Ba', userId: '7', createdTime: 5 });
});
