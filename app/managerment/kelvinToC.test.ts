import { expect, test } from 'vitest';
import { kelvinToC } from './kelvinToC';

test.each([[300.65, '28'], [300.15, '27'], [273, '0'], [272.9, '0'], [273.5, '1'], [272.5, '-1']])('%s K is %s °C', (kelvin, celsius) =>
  expect(kelvinToC(kelvin)).toBe(celsius));
