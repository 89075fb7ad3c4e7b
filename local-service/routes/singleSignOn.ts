import type { FastifyInstance, FastifyRequest } from 'fastify';
import { anonymousAccount } from '../../app/settings/deployments/town';
import { escapeHtml, htmlPage } from '../html';
import { staff } from '../sample/people';
import type { Sessions } from '../sessions';
import type { Store } from '../store';

type Query = { Querystring: { ReturnURL?: string } };

const form = (complaint = '') =>
  htmlPage(
    'Đăng nhập một lần',
    `<h1>Đăng nhập một lần</h1>
    <p>Dành cho cán bộ thị xã Bình An. Mọi tài khoản của thị xã mẫu này có chung mật khẩu <b>${anonymousAccount.password}</b>.</p>
    <form method="post">
      <label>Tài khoản<select name="account">${staff
        .map(({ account, fullName }) => `<option value="${account}">${escapeHtml(fullName)}</option>`)
        .join('')}</select></label>
      <label>Mật khẩu<input name="password" type="password" autocomplete="current-password" required></label>
      ${complaint && `<p role="alert">${complaint}</p>`}
      <button>Đăng nhập</button>
    </form>`,
  );

const welcome = htmlPage('Đã đăng nhập', '<h1>Đã đăng nhập</h1><p>Bạn có thể quay lại ứng dụng.</p>');

/** The page where officials sign in for all services at once. Clients read its cookie and sign in with it. */
export function singleSignOnRoutes(app: FastifyInstance, store: Store, sessions: Sessions): void {
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, text, done) =>
    done(null, Object.fromEntries(new URLSearchParams(String(text)))),
  );

  app.get('/Login.aspx', (_request, reply) => reply.type('text/html; charset=utf-8').send(form()));

  app.post<Query & { Body: { account?: string; password?: string } }>('/Login.aspx', (request, reply) => {
    const { account, password } = request.body ?? {};
    const official = staff.find((one) => one.account === account);
    const known = official && store.get('Account', official.id)?.data.password === password;
    if (!known) return reply.code(401).type('text/html; charset=utf-8').send(form('Sai tài khoản hoặc mật khẩu.'));
    const cookie = `DruxSSO=${sessions.open(official.id).token}`;
    reply.header('Set-Cookie', `${cookie}; Path=/; SameSite=Lax`);
    if (request.headers['sec-fetch-dest'] !== 'iframe') return reply.redirect(returnPath(request));
    // The frame of a web view is refused cookies; a page there has only those that it sets itself.
    return reply.type('text/html; charset=utf-8').send(welcome + `<script>document.cookie = '${cookie}'</script>`);
  });

  app.get('/start', (_request, reply) => reply.type('text/html; charset=utf-8').send(welcome));
}

/** Where to go afterwards, on this service only: a link must not lead a person elsewhere through the sign-in. */
function returnPath({ query, headers }: FastifyRequest<Query>): string {
  const base = `http://${headers.host}`;
  if (!query.ReturnURL || !URL.canParse(query.ReturnURL, base)) return '/start';
  const { host, pathname, search } = new URL(query.ReturnURL, base);
  return host === headers.host ? pathname + search : '/start';
}
