import type { Route } from '../api';
import { speak } from '../speech';

const open = { open: true };

const phrases: [english: string, vietnamese: string][] = [
  ['Hello', 'Xin chào'],
  ['Thank you', 'Cảm ơn'],
  ['Good morning', 'Chào buổi sáng'],
  ['Where is the hospital?', 'Bệnh viện ở đâu?'],
  ['How much is it?', 'Cái này bao nhiêu tiền?'],
  ['See you tomorrow', 'Hẹn gặp lại ngày mai'],
];
const same = (one: string, other: string) => one.trim().toLowerCase() === other.toLowerCase();

/** Translation, reading and speech. This machine can only speak; the other answers say what they are. */
export function cloudRoutes(route: Route): void {
  route(
    'GET',
    '/language/translate/v2',
    ({ query: { q = '', target } }) => {
      const known = phrases.find((phrase) => phrase.some((text) => same(q, text)));
      const [english, vietnamese] = known ?? [
        `This trial version only knows a few phrases, such as “${phrases[0]?.[0]}”.`,
        `Bản dùng thử chỉ biết vài câu mẫu, như “${phrases[0]?.[1]}”.`,
      ];
      return { data: { translations: [{ translatedText: target === 'en' ? english : vietnamese }] } };
    },
    open,
  );

  route(
    'POST',
    '/v1/images:annotate',
    () => ({
      responses: [
        {
          textAnnotations: [
            { description: 'Bản dùng thử không đọc được chữ trong ảnh. Đây là văn bản mẫu để nghe thử: Chào mừng bạn đến với thị xã Bình An.' },
          ],
        },
      ],
    }),
    open,
  );

  route(
    'POST',
    '/v1beta1/text:synthesize',
    async ({ body }) => ({ audioContent: (await speak(String(body?.input?.text ?? ''))).toString('base64') }),
    open,
  );
}
