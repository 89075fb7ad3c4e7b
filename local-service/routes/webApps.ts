/*
 * Serves small web pages that show what arrived with the request: query values, or whether a
 * cookie came along. The helper page hands the query and the cookie header to a draw function and
 * sends its HTML. Values from outside reach the page through row.
 */
import type { FastifyInstance } from 'fastify';
import { escapeHtml, htmlPage } from '../html';

/**
 * Only the value is escaped, so name has to be fixed text. An empty or missing value shows as
 * absent.
 */
const row = (name: string, value: unknown) => `<article><p>${name}</p><h2>${escapeHtml(String(value || 'không có'))}</h2></article>`;

/** Web apps that tell what the client has let them know. */
export function webAppRoutes(app: FastifyInstance): void {
  const page = (path: string, draw: (query: Record<string, string | undefined>, cookies: string) => string) =>
    app.get<{ Querystring: Record<string, string | undefined> }>(path, ({ query, headers }, reply) =>
      reply.type('text/html; charset=utf-8').send(draw(query, headers.cookie ?? '')));

  page('/town/ho-so', (query) =>
    htmlPage('Hồ sơ của tôi', `<h1>Hồ sơ của tôi</h1>${row('Tài khoản', query['tai-khoan'])}${row('Vị trí', query['vi-tri'])}`));

  page('/town/tra-cuu', ({ tim }) => htmlPage('Tra cứu', `<h1>Tra cứu</h1>${row('Bạn tìm', tim)}`));

  // Shows the text that a surrounding window posts. Other kinds of message are ignored, and
  // textContent keeps any markup in it from being interpreted.
  const searched = '<h2 id="tim" aria-live="polite"></h2><script>addEventListener("message", function (event) {'
    + 'if (typeof event.data === "string") document.getElementById("tim").textContent = "Tìm: " + event.data; })</script>';
  page('/town/can-bo', (_query, cookies) => {
    // Reads up to the next semicolon. The page tells only that a session arrived, not its value.
    const session = /DruxSSO=([^;]+)/.exec(cookies)?.[1];
    return htmlPage(
      'Cổng cán bộ',
      `<h1>Cổng cán bộ</h1>${row('Phiên đăng nhập một lần', session && 'đã nhận')}${searched}
      <p><a href="/town/can-bo/lich">Lịch công tác</a></p><p><a href="/town/can-bo?trang=2">Văn bản đến</a></p>`,
    );
  });
  page('/town/can-bo/lich', () => htmlPage('Lịch công tác', '<h1>Lịch công tác</h1><p>Thứ hai, 8 giờ: giao ban.</p>'));
  page('/town/xe-buyt', () => htmlPage('Xe buýt Bình An', '<h1>Xe buýt Bình An</h1><p>Ứng dụng này có trên điện thoại.</p>'));
}
