import { describe, expect, test } from 'vitest';
import { convertURI } from './convertURI';
import { readTileAction } from './tileAction';

const scheme = 'ovu.test';
const onAndroid = { isIOS: false, scheme, edition: 'vaziv19' };
const onIOS = { ...onAndroid, isIOS: true };

describe("a mini app's address", () => {
  test.each([
    ['', undefined],
    ['chupanh', { does: 'reportPhoto' }],
    ['mapgis_docvanban_chupanh', { does: 'reportPhoto' }],
    ['mapgis_docvanban', undefined],
    ['-1', { does: 'listApps' }],
    ['level2', { does: 'listAppsOnTop' }],
    ['deeplink_bus://stops_https://ios.test_https://android.test', { does: 'openApp', address: 'bus://stops', store: 'https://android.test' }],
    ['deeplink_bus://stops_x_error', { does: 'openApp', address: 'bus://stops', store: undefined }],
    ['deeplink', undefined],
    // Taken for what they contain, though they are web addresses.
    ['https://town.test/phone?n=115=x', { does: 'call', number: '115' }],
    ['phone', { does: 'call', number: '' }],
    ['tolm://news/newsId=12', { does: 'openLink', address: `${scheme}://news/12` }],
    ['tolm://Feedback/groupId=7/dropped/type=vesinh', { does: 'openLink', address: `${scheme}://Feedback/7/vesinh` }],
    ['tolm://group/7', { does: 'openLink', address: `${scheme}://group/7` }],
    ['https://sso.test_cookies_https://app.test', { does: 'openPage', address: 'https://app.test', needsCookie: true }],
    ['https://sso.test/cookies', undefined],
    ['https://app.test/?a={account}', { does: 'openPage', address: 'https://app.test/?a={account}', isTemplate: true }],
    ['#', { does: 'openPage', address: '#', isTemplate: true }],
    ['constructor', undefined],
    ['javascript:alert(1)', undefined],
  ])('%s', (address, action) => expect(readTileAction(address, onAndroid)).toEqual(action));

  test('takes the pieces that are meant for the phone at hand', () => {
    expect(readTileAction('mapgis_docvanban_chupanh', onIOS)).toEqual({ does: 'readText' });
    expect(readTileAction('deeplink_bus://stops_https://ios.test_y', onIOS)).toMatchObject({ store: 'https://ios.test' });
  });

  test('is cut at its first "_" in the one edition that fills nothing in', () => {
    const place = { ...onAndroid, edition: 'congdangulve' };
    expect(readTileAction('http://app.test/{account}_old', place)).toEqual({ does: 'openPage', address: 'http://app.test/{account}' });
    expect(readTileAction('https://app.test/{account}', place)).toMatchObject({ isTemplate: true });
  });
});

test("a web app's address is filled with the user's data, each placeholder once", () => {
  const data = { companyId: '5', tokenTolm: 't&1', tokenSSO: 'a+b', account: 'lan@town.test' };
  expect(convertURI('{account}|{account}|{account@}|{email}|{tokenSSO}|{tokenSSOEncode}|{tokenTolm}|{companyId}', data))
    .toBe('lan@town.test|{account}|lan||a+b|a%2Bb|t&1|5');
  expect(convertURI('?q={keySearch}', data, 'bún & $&')).toBe('?q=b%C3%BAn%20%26%20%24%26');
  expect(convertURI('?q={keySearch}{account}', { account: '$&' })).toBe('?q=$&');
});
