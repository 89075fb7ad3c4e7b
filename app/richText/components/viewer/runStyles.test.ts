import { expect, it, vi } from 'vitest';
import { runStyle } from './runStyles';

vi.mock('../../../contants/styles/faces', () => ({ familyOf: (face: string) => face }));

it.each([
  ['as they say', ['ITALIC', 'color:#f00', 'color:red'], { fontStyle: 'italic', color: 'red' }],
  ['as before where they name what every object knows', ['__proto__:x', 'constructor:x', 'toString', 'ITALIC'], { fontStyle: 'italic' }],
  ['as before where their values are none', ['color:url(x)', 'font-size:9e9px', 'font-family:;'], {}],
])('styles make a text look %s', (_, styles, look) => expect(runStyle(styles, false)).toEqual(look));
