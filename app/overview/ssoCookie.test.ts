import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { isUnder, sharedDomain, signInScript } from './ssoCookie';

test.each([
  ['https://app.town.test/x', 'town.test'],
  ['https://a.b.town.test', 'b.town.test'],
  ['https://town.vn', undefined],
  ['https://town.com.vn', undefined],
  ['http://192.168.1.20:4000', undefined],
  ['http://localhost:4000', undefined],
  ['nonsense', undefined],
])('the token for %s belongs to %s', (address, domain) => expect(sharedDomain(address)).toBe(domain));

test('pages elsewhere are no part of the domain', () => {
  const pages = ['https://mail.town.test/a', 'https://town.test/', 'https://eviltown.test/', 'https://town.test.evil.test/', 'javascript:1'];
  expect(pages.map((url) => isUnder('town.test', url))).toEqual([true, true, false, false, false]);
  expect(isUnder(undefined, 'https://town.test')).toBe(false);
});

test.each([
  ['', true, 'https://app.town.test/', 'https://app.town.test/'],
  ['other=1', true, 'https://app.town.test/?a=login', 'https://app.town.test/?a='],
  ['a=1; DruxSSO=held', true, 'https://app.town.test/', undefined],
  ['DruxSSO=', false, 'https://app.town.test/', undefined],
])('a page with the cookies "%s" is loaded again at most once', (cookies, keepsCookies, href, loaded) => {
  let jar = cookies;
  let next: string | undefined;
  const document = { get cookie() { return jar; }, set cookie(text: string) { if (keepsCookies) jar = `${jar}; ${text}`; } };
  const page = { document, window: { location: { href, reload: () => (next = href), replace: (address: string) => (next = address) } } };
  const script = signInScript('a+b=', 'town.test');
  runInNewContext(script, page);
  expect(next).toBe(loaded);
  if (loaded) expect(jar).toContain('DruxSSO=a+b=;domain=.town.test;path=/');
  next = undefined;
  runInNewContext(script, page);
  expect(next).toBeUndefined();
});
