import { Map } from 'immutable';
import { describe, expect, test } from 'vitest';
import type { User } from '../../../organisation/types';
import { convert } from '../../persistent';
import { FieldStore } from './FieldStore';
import { findMentionable } from './findMentionable';
import { addMention, mentionKeyOf } from './mentions';
import { runsOf } from './styledText';

/** "|" stands for the caret. */
const fieldWith = (text: string) => {
  const field = new FieldStore();
  field.change(text.replace('|', ''), text.indexOf('|'));
  return field;
};
const textAndCaret = ({ text, selection: { start } }: FieldStore) => `${text.slice(0, start)}|${text.slice(start)}`;

describe('a mention', () => {
  test.each([
    ['@|', undefined],
    ['@a|', 'a'],
    ['hi @nguyen van|', 'nguyen van'],
    ['hi\n@an|', 'an'],
    ['hi @an| xem', 'an'],
    ['mail@x|', undefined],
    ['@ab c@d|', undefined],
    ['hi @ab c@d|', 'ab c@d'],
    ['hi @1234567890123456789|', '1234567890123456789'],
    ['hi @12345678901234567890|', undefined],
  ])('is looked for in "%s" by %s', (text, key) => expect(mentionKeyOf(fieldWith(text))).toBe(key));

  test.each([
    ['hello @ab|', 'hello Abc Defgh |'],
    ['@ab|, xem', 'Abc Defgh |, xem'],
    ['hi @ab c@d|', 'hi @ab cAbc Defgh |'],
    ['hello|', 'hello|'],
  ])('turns "%s" into "%s"', (before, after) => {
    const field = fieldWith(before);
    addMention(field, { id: '7', fullName: 'Abc Defgh' });
    expect(textAndCaret(field)).toBe(after);
  });

  // The name is "An An" with an "n" before and behind it.
  test.each([
    ['a letter before it', 'nn| An An n', 'An An'],
    ['a letter right behind it', 'n An Ann| n', 'An An'],
    ['a letter inside it', 'n Ann| An n', 'Ann An'],
    ['its last letter deleted', 'n An A| n', 'An A'],
    ['all of it replaced', 'n Bo| n', undefined],
    ['a text over its beginning', 'Cho| An n', ' An'],
    ['everything gone', '|', undefined],
  ])('keeps its letters: %s', (_, after, marked) => {
    const field = fieldWith('n @| n');
    addMention(field, { id: '7', fullName: 'An An' });
    field.change('n An An n', 7);
    field.change(after.replace('|', ''), after.indexOf('|'));
    const mentions = runsOf(field.getValue()).filter(({ styles }) => styles.length > 0);
    expect(mentions).toEqual(marked === undefined ? [] : [{ text: marked, styles: ['mention', '7'] }]);
  });
});

test('the first five people by account are offered whose name or account fits, with or without marks', () => {
  const person = (account: string, fullName: string) => [account, convert({ data: { id: account, account, fullName } }) as User] as const;
  const users = Map([
    person('zung', 'Trần Vân'), person('Vanh', 'Lê Anh'), person('b', 'Văn Ba'), person('a', 'Ngô Ân'),
    person('c', 'VẠN'), person('d', 'Đỗ Vần'), person('e', 'Van E'),
  ]);
  const found = (key: string) => findMentionable(users, key).map((user) => user.get('data').get('id'));
  expect(found('van')).toEqual(['b', 'c', 'd', 'e', 'Vanh']);
  expect(found('Vân')).toEqual(found('van'));
  expect(found('?')).toEqual([]);
});
