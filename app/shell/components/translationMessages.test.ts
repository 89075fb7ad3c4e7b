import { expect, test } from 'vitest';
import { formatTranslationMessages } from './translationMessages';

test('a text that is missing in a locale comes from the default one, an id does not', () => {
  const vietnamese = { title: 'Tin tức', more: 'Xem thêm' };
  expect(formatTranslationMessages('en', { title: '' }, vietnamese)).toEqual({ title: 'Tin tức' });
  expect(formatTranslationMessages('en', { title: 'News' }, vietnamese)).toEqual({ title: 'News' });
});
