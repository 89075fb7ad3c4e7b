import { expect, test } from 'vitest';
import { settings } from '../../../settings';
import { parseCookieString } from './parseCookieString';
import { isSsoPage, ssoPage } from './ssoPages';

test('a cookie keeps its value to the last blank', () => {
  expect([...parseCookieString('a=1; DruxSSO=x=y ; b')]).toEqual([['a', '1'], ['DruxSSO', 'x=y '], ['b', ' b']]);
  expect(parseCookieString('DruxSSO=old; DruxSSO=new').get('DruxSSO')).toBe('new');
});

test('only the organisation\'s own pages may bring a session', () => {
  const domain = settings.cookieDomain.slice(1);
  expect([ssoPage, `https://web.${domain}/start`].filter(isSsoPage)).toHaveLength(2);
  expect([`https://${domain}.example.com/`, `https://not${domain}/`, 'about:blank', ''].filter(isSsoPage)).toEqual([]);
});
