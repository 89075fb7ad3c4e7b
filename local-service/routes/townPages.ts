/*
 * Serves a few fixed pages under /town/, one for each key of the table. The HTML is put together
 * once, when the routes are registered, and requests get that finished text. Later changes to the
 * sample data therefore don't show.
 */
import type { FastifyInstance } from 'fastify';
import { escapeHtml, htmlPage } from '../html';
import { alerts, articles, notices } from '../sample/posts';

/**
 * In an item the first text is the heading and the others are paragraphs. The slices pick the
 * third notice alone, and the alerts from the fourth on.
 */
const pages: Record<string, { title: string; items: readonly (readonly string[])[] }> = {
  'thoi-su': { title: 'Tin thời sự', items: articles },
  'dich-benh': { title: 'Tin phòng dịch', items: [...notices.slice(2, 3), ...alerts.slice(3)] },
  'thu-tuc': {
    title: 'Thủ tục hành chính',
    items: [
      ['Làm lại căn cước', 'Mang giấy tờ cũ tới Trung tâm Hành chính công. Trả kết quả trong 7 ngày.'],
      ['Đăng ký khai sinh', 'Mang giấy chứng sinh và giấy tờ của cha mẹ tới UBND phường. Trả kết quả trong ngày.'],
      ['Xác nhận cư trú', 'Gửi yêu cầu trên ứng dụng, nhận kết quả qua điện thoại trong 1 ngày.'],
    ],
  },
};

/** Web pages of the town that the client frames. */
export function townPageRoutes(app: FastifyInstance): void {
  for (const [name, { title, items }] of Object.entries(pages)) {
    // An item with a single text becomes a heading without paragraphs.
    const articlesOf = items.map(([heading = '', ...texts]) => {
      const paragraphs = texts.map((text) => `<p>${escapeHtml(text)}</p>`).join('');
      return `<article><h2>${escapeHtml(heading)}</h2>${paragraphs}</article>`;
    });
    const html = htmlPage(title, `<h1>${title}</h1>${articlesOf.join('')}`);
    app.get(`/town/${name}`, (_request, reply) => reply.type('text/html; charset=utf-8').send(html));
  }
}
