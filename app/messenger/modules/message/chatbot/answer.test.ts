import { expect, it } from 'vitest';
import { convert } from '../../../../base/persistent';
import type { Message } from '../../../types';
import { readAnswer } from './answer';

const read = (content: unknown) => readAnswer(convert({ data: { content } }) as Message);
const pageOf = (Data: unknown) => read({ answer: '', relativeQuestions: [], Type: 'link', Data })?.page;

it('reads a text with its further questions, and nothing from anything else', () => {
  const relativeQuestions = [{ question: 'Khi nào?' }, { question: '' }, 'x'];
  expect(read({ answer: '<b>Sốt</b>', relativeQuestions, Type: 'text' })).toEqual({ text: '<b>Sốt</b>', page: undefined, related: ['Khi nào?'] });
  expect([read({ answer: 'Sốt' }), read('Sốt')]).toEqual([undefined, undefined]);
});

it('reads web pages with their form, and no other addresses', () => {
  const address = 'https://town.test/map?x=1&ratio=';
  expect([`${address}1.5`, address, `${address}wide`, 'http://town.test'].map((uri) => pageOf(uri)?.ratio)).toEqual([1.5, 0.7, 0.7, 0.7]);
  expect(['javascript:alert(1)', 'data:text/html,x', 'file:///etc/hosts', '', null].map(pageOf)).toEqual(Array(5).fill(undefined));
});
