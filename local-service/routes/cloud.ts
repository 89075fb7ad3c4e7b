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
  ['Good night', 'Chúc ngủ ngon'],
  ['Goodbye', 'Tạm biệt'],
  ['Yes', 'Vâng'],
  ['No', 'Không'],
  ['Please', 'Làm ơn'],
  ['Excuse me', 'Xin lỗi'],
  ['How are you?', 'Bạn có khỏe không?'],
  ["I'm fine", 'Tôi khỏe'],
  ['What is your name?', 'Bạn tên là gì?'],
  ['Where are you from?', 'Bạn đến từ đâu?'],
  ['I need help', 'Tôi cần giúp đỡ'],
  ['Call the police', 'Gọi công an'],
  ['I am lost', 'Tôi bị lạc'],
  ['Where is the market?', 'Chợ ở đâu?'],
  ['Where is the bus station?', 'Bến xe ở đâu?'],
  ['What time is it?', 'Mấy giờ rồi?'],
  ['I would like a coffee', 'Cho tôi một ly cà phê'],
  ['The bill, please', 'Tính tiền giúp tôi'],
  ["I don't understand", 'Tôi không hiểu'],
  ['Happy new year', 'Chúc mừng năm mới'],
];
const plain = (text: string) => text.trim().toLowerCase().replace(/[.!?]+$/, '');
const same = (one: string, other: string) => plain(one) === plain(other);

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
