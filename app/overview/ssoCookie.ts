import { hostOf } from '../base/links';

/** What registries sell names below: a cookie for all of "com.vn" would be everybody's. */
const REGISTRY = /^(ac|biz|co|com|edu|gov|health|info|int|name|net|org|pro)\.[a-z]{2}$/;

/** The domain that the site of an address shares with its neighbours; nothing where nobody owns it as a whole. */
export function sharedDomain(address: string): string | undefined {
  const domain = hostOf(address).split('.').slice(1).join('.');
  const isNumber = /^[\d.]+$/.test(domain);
  return domain.includes('.') && !isNumber && !REGISTRY.test(domain) ? domain : undefined;
}

/** Whether a page belongs to the domain of the address that led to it. Links lead anywhere. */
export function isUnder(domain: string | undefined, url: string): boolean {
  const host = hostOf(url);
  return domain !== undefined && (host === domain || host.endsWith(`.${domain}`));
}

/**
 * Signs the user in to a page that knows the organisation's single sign-on, and loads it again. A page that kept no
 * cookie is left as it is: it would load for ever.
 */
export function signInScript(token: string, domain: string): string {
  const cookie = `DruxSSO=${token};domain=.${domain};path=/`;
  return `(function () {
    var held = /(^|; )DruxSSO=[^;]/;
    if (held.test(document.cookie)) return;
    document.cookie = ${JSON.stringify(cookie)};
    if (!held.test(document.cookie)) return;
    var address = window.location.href;
    if (address.indexOf('login') < 0) window.location.reload();
    else window.location.replace(address.slice(0, -5));
  })(); true;`;
}
