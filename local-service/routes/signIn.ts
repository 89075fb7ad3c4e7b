/*
 * Opens sessions for people who come with a password, a new account or a token they already hold,
 * and renews tokens. The three ways in are registered as open and end in welcome, which opens the
 * session and shapes the answer. Renewal is not open and deals with the authorization header
 * alone.
 */
import { Refusal, type Call, type Route } from '../api';
import type { Sessions } from '../sessions';
import type { Store } from '../store';

/** Signing in by password, by the single-sign-on cookie, and keeping the login alive. */
export function signInRoutes(route: Route, store: Store, sessions: Sessions): void {
  const welcome = (personId: string) => {
    const { token, exp } = sessions.open(personId);
    return { accessToken: { token, exp, data: {} }, userInfo: { data: { id: personId } } };
  };

  route(
    'POST',
    '/user/login',
    ({ body }: Call) => {
      const account = store.all('Account').find(({ data }) => data.email === body?.email);
      // An unknown email and a wrong password get the same answer, so it doesn't tell which
      // accounts exist.
      if (!account || account.data.password !== body.password) throw new Refusal(401, 'Sai tài khoản hoặc mật khẩu');
      return welcome(String(account.data.id));
    },
    { open: true },
  );

  route(
    'POST',
    '/user/signup',
    ({ body }: Call) => {
      const { email, password } = body ?? {};
      if (!email || !password) throw new Refusal(400, 'Thiếu tài khoản hoặc mật khẩu');
      // Checked before anything is stored, so a refused sign-up leaves no half-made person behind.
      if (store.all('Account').some(({ data }) => data.email === email)) throw new Refusal(409, 'Tài khoản đã có');
      const id = store.newId();
      const account = String(email).split('@')[0];
      // User and Account are stored under one id, and the part of the email before the @ serves as
      // both account and full name.
      store.put('User', id, { account, fullName: account, email, phone: '', avatar: '', online: false });
      store.put('Account', id, { email, password });
      const { accessToken, userInfo } = welcome(id);
      // The same token and user under other names, which this kind of connection gets instead.
      if (body.connection !== 'google') return { accessToken, userInfo };
      return { access_token: accessToken, token_info: {}, user_info: userInfo };
    },
    { open: true },
  );

  route(
    'POST',
    '/user/signin',
    ({ body }: Call) => {
      // The password field carries a session token here, and the session tells whose it is.
      const personId = sessions.personOf(body?.password);
      if (!personId) throw new Refusal(401, 'Phiên đăng nhập không còn hiệu lực');
      return welcome(personId);
    },
    { open: true },
  );

  route('POST', '/renew_token', ({ headers }) => {
    const token = sessions.renew(headers.authorization ?? '');
    // An expired token is reported by errorcode in an ordinary answer, not by a Refusal.
    return token ? { errorcode: 0, errormsg: 'success', token } : { errorcode: 1, errormsg: 'expired' };
  });
}
