import type { Route } from '../api';
import { epidemicTopics } from '../sample/epidemic';
import { plain } from '../sample/people';

interface Topic {
  /** Words that give it away, without marks. */
  words: string[];
  question: string;
  answer: string;
}

const topics: Topic[] = [
  ...epidemicTopics,
  {
    words: ['can cuoc', 'cccd', 'chung minh'],
    question: 'Làm lại căn cước ở đâu?',
    answer:
      'Bạn mang giấy tờ cũ tới Trung tâm Hành chính công, số 1 đường Hòa Bình, từ 7 giờ 30 đến 17 giờ. Đặt lịch trên ứng dụng thì không phải chờ.',
  },
  {
    words: ['khai sinh'],
    question: 'Đăng ký khai sinh cần giấy tờ gì?',
    answer: 'Giấy chứng sinh và giấy tờ tùy thân của cha mẹ. Nộp tại UBND phường, nhận kết quả trong ngày.',
  },
  {
    words: ['tiem', 'vac xin'],
    question: 'Trẻ em tiêm chủng khi nào?',
    answer: 'Các trạm y tế tiêm miễn phí vào sáng thứ bảy. Bạn nhớ mang sổ tiêm của bé.',
  },
  {
    words: ['rac', 've sinh'],
    question: 'Khi nào thu gom rác?',
    answer: 'Rác sinh hoạt được thu mỗi tối từ 18 giờ, rác cồng kềnh vào sáng chủ nhật.',
  },
  {
    words: ['ngap', 'mua lon'],
    question: 'Đường nào hay ngập?',
    answer:
      'Khi mưa lớn, khu chợ Phú Lộc và cầu Rạch Sen có thể ngập khoảng 20 cm. Thị xã báo trước trong mục Thông báo khẩn.',
  },
  {
    words: ['trieu chung', 'sot', 'ho'],
    question: 'Bị sốt và ho thì làm gì?',
    answer:
      'Bạn nghỉ ở nhà, đeo khẩu trang, uống nhiều nước. Nếu sốt quá hai ngày hoặc khó thở, hãy tới trạm y tế hoặc gọi 115.',
  },
  {
    words: ['khau trang', 'rua tay', 'phong dich', 'phong benh', 'phong ngua', 'bao ve ban than'],
    question: 'Phòng bệnh đường hô hấp thế nào?',
    answer: 'Đeo khẩu trang nơi đông người, rửa tay bằng xà phòng ít nhất 20 giây và giữ nhà cửa thông thoáng.',
  },
  {
    words: ['phan anh', 'gop y'],
    question: 'Gửi phản ánh bằng cách nào?',
    answer:
      'Bạn chọn Gửi góp ý ở màn hình chính, chụp ảnh và viết vài dòng. Kết quả xử lý sẽ hiện ngay dưới phản ánh của bạn.',
  },
];

/** What the town knows about this, if anything. */
export function answerTo(question: string): Topic | undefined {
  // Whole words: "ho" is a cough, but also the beginning of many other words.
  const asked = ` ${plain(question).replace(/[^a-z0-9]+/g, ' ')} `;
  return topics.find(({ words }) => words.some((word) => asked.includes(` ${word} `)));
}

/** Answers a few questions about the town, and says so when it can't. */
export function chatbotRoutes(route: Route): void {
  route('GET', '/chatbot/:thread', ({ query }) => {
    const topic = answerTo(query.content ?? '');
    const related = topics.filter((one) => one !== topic).slice(0, 3);
    return {
      answer:
        topic?.answer ??
        'Xin lỗi, tôi chưa biết câu trả lời. Bạn có thể gọi tổng đài thị xã 0274 3555 022 hoặc thử một câu hỏi dưới đây.',
      audio: '',
      relativeQuestions: related.map(({ question }) => ({ question })),
      Type: 'text',
      Data: '',
    };
  });
}
