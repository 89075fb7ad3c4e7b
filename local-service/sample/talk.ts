export type Setting = 'office' | 'street' | 'counter';

/**
 * What people in town say to each other. Each exchange is a few lines; the digit names the speaker among
 * those present, and {…} is filled in anew each time. "^" answers the line above with a quote of it; [photo],
 * [pdf], [text], [voice] and [like] are sent in place of words, documents also with them.
 */
export const exchanges: Record<Setting, string[]> = {
  office: [
    `1 Chiều nay {time} họp giao ban, anh chị nhớ chuẩn bị số liệu nhé
     2 Dạ em gửi báo cáo trước {time} ạ
     3 Phòng em xin trình bày cuối vì còn chờ số liệu phường
     1 Được, em cứ đăng ký với văn phòng`,
    `1 Công văn về việc nạo vét kênh đã ký chưa em?
     2 Dạ chị ký sáng nay rồi, em đang lấy số
     1 Tốt quá, chuyển giúp anh bản scan
     2 [pdf]
     1 [like]`,
    `2 Người dân phản ánh đèn đường {place} không sáng {number} hôm nay
     1 Đã chuyển đội chiếu sáng chưa?
     2 Dạ chuyển rồi, tối nay anh em ra kiểm tra
     3 ^Tối em đi ngang sẽ chụp lại cho chắc
     1 Cảm ơn em`,
    `1 Ai đang ở {place} không? Cần xem giúp nắp cống
     3 Em vừa qua đó, nắp bị lệch, đã đặt biển cảnh báo
     3 [photo]
     1 Nhanh vậy 👍
     2 Mai tổ hạ tầng thay nắp mới ạ`,
    `2 Hồ sơ của bà Sáu thiếu bản sao hộ khẩu, em gọi mà không ai bắt máy
     1 Em nhờ tổ trưởng ghé nhà nhắn giúp
     2 Dạ để em gọi chú tổ trưởng`,
    `1 Tiến độ tiêm nhắc lại ở phường mình sao rồi?
     3 Hôm nay được {number}0 người, không ai phản ứng nặng
     1 Vắc xin còn đủ cho cuối tuần không?
     3 Đủ ạ, em đã kiểm kho lúc {time}`,
    `3 Em xin phép nghỉ phép ngày mai, việc nhà ạ
     1 Ok em, bàn giao lại cho bạn cùng phòng nhé
     2 ^Để em trực thay, không sao đâu
     3 Em cảm ơn cả nhà 🙏`,
    `2 Máy in tầng 2 lại kẹt giấy rồi
     3 Mở khay sau, rút nhẹ là được
     2 Được rồi, cảm ơn nha
     1 Quý sau đề xuất thay máy mới thôi`,
    `1 Đoàn kiểm tra của tỉnh về {day}, các phòng rà lại hồ sơ lưu
     2 Phòng em xong {number} trên 12 mục
     3 Bên em chiều nay xong hết ạ
     1 Có gì vướng thì báo sớm`,
    `2 Trưa nay ăn gì cả nhà ơi?
     3 Bún bò {place} đi
     1 Anh theo với, {time} xuống sảnh nhé
     2 Chốt 😄`,
    `1 Em xem lại bảng kế hoạch trồng cây, cột kinh phí bị lệch [text]
     2 Dạ em thấy rồi, công thức sai từ dòng {number}
     2 Em sửa xong, anh tải lại giúp em
     2 [text]
     1 Đúng rồi, cảm ơn em`,
    `3 Mưa lớn, {place} bắt đầu ngập khoảng {number}0 cm
     1 Báo công an phường phân luồng giúp
     2 Em đang đăng thông báo lên trang của thị xã
     3 [photo]
     3 Nước rút dần rồi ạ, xe máy đi được
     1 Mọi người về cẩn thận nhé`,
    `1 Danh sách khen thưởng quý này đã chốt chưa?
     3 Còn thiếu ý kiến của bên công an ạ
     1 Em nhắc giúp, hạn là {day}
     3 Dạ vâng`,
    `2 Link họp trực tuyến đây ạ: https://hop.thixabinhan.vn/giao-ban
     1 Nhận được rồi
     3 Em vào trước thử âm thanh`,
    `1 Buổi tiếp dân hôm nay có {number} lượt, chủ yếu hỏi về đường {place}
     2 ^Em tổng hợp thành biên bản rồi ạ
     2 [pdf]
     1 Gửi chị Hà một bản nữa nhé`,
  ],
  street: [
    `1 Bà con ơi, {day} cúp nước từ {time} để thay ống nhé
     2 Cảm ơn anh báo sớm, để tôi trữ vài xô
     3 ^Cúp tới mấy giờ vậy anh?
     1 Khoảng {number} tiếng thôi chị`,
    `2 Ai làm rơi chùm chìa khóa trước nhà tôi không?
     3 Có móc hình con mèo hả chị?
     2 Đúng rồi
     3 Của con em, lát em chạy qua lấy, cảm ơn chị nhiều`,
    `1 Sáng {day} mình quét dọn hẻm nha, {time} tập trung
     2 Nhà tôi góp hai người
     3 Em mang chổi với bao rác
     1 [like]`,
    `3 Xe rác hôm nay tới trễ hả mọi người?
     2 Nghe nói xe hỏng ở {place}, {time} mới tới
     3 Vậy để em mang rác vào lại cho sạch hẻm`,
    `2 Nhà cô Ba có giỗ, mời bà con {time} qua dùng cơm
     1 Chúc mừng cô, tôi qua phụ một tay
     3 [voice]
     2 Cảm ơn con 😄`,
    `1 Đèn đầu hẻm sáng lại rồi đó bà con
     1 [photo]
     2 Mừng quá, tối qua đi làm về tối thui
     3 [like]
     3 Gửi phản ánh trên ứng dụng mà {number} ngày là có người tới sửa`,
    `3 Có ai biết thợ sửa máy lạnh nào được không?
     2 Chú Tư ở {place}, làm kỹ lắm
     3 Cho em xin số với
     2 Để tôi nhắn riêng`,
    `2 Cẩn thận nha, mấy bữa nay có người gọi điện giả công an
     1 Đúng rồi, công an không làm việc qua điện thoại đâu
     3 Mẹ em suýt bị lừa, may mà hỏi lại
     1 Ai bị gọi thì báo ngay cho tổ nhé`,
    `1 Lớp bơi miễn phí cho thiếu nhi mở ở {place}
     3 Bé nhà em 8 tuổi đăng ký được không anh?
     1 Từ 6 tới 15 tuổi là được
     3 Dạ để em đăng ký liền`,
    `3 Chó nhà ai màu vàng chạy ngoài {place} vậy?
     2 Trời, con Lu nhà tôi đó
     3 [photo]
     3 Em giữ nó lại rồi, chị ra đón nhé 😂
     2 Cảm ơn em, sổng cửa hồi sáng giờ`,
    `2 Chợ nay cá tươi lắm bà con, mới về lúc {time}
     2 [photo]
     3 Bao nhiêu một ký chị?
     2 {number}0 ngàn thôi
     1 Để dành cho tôi một con nghen`,
    `1 Tối nay họp tổ ở nhà văn hóa, {time} bắt đầu
     2 Bàn chuyện gì vậy anh?
     1 Lắp camera hẻm với quỹ khuyến học
     3 Em tham gia`,
    `2 Nước máy hôm nay hơi đục phải không?
     3 Nhà em cũng vậy, xả một lúc thì trong
     1 Để tôi hỏi bên cấp nước
     1 Họ nói vừa súc ống, {time} là bình thường`,
  ],
  counter: [
    `1 Chào anh chị, tôi muốn hỏi thủ tục làm lại căn cước
     2 Chào anh, anh mang giấy tờ cũ tới Trung tâm Hành chính công, làm việc từ {time}
     1 Có cần đặt lịch không?
     2 Anh đặt lịch trên ứng dụng thì khỏi chờ ạ`,
    `1 Cho tôi hỏi đường {place} khi nào sửa xong?
     2 Theo kế hoạch là {day} ạ, đội thi công đang trải nhựa
     1 [voice]
     2 Tôi đã chuyển phản ánh cho đội trật tự`,
    `1 Nhà tôi mất điện từ {time}
     2 Anh chị cho xin địa chỉ ạ
     1 Số {number}, {place}
     2 Điện lực báo đang khắc phục, khoảng một tiếng nữa có lại`,
    `1 Con tôi cần tiêm sởi thì tới đâu?
     2 Chị tới Trạm Y tế phường sáng {day}, nhớ mang sổ tiêm nhé
     1 Có tốn phí không em?
     2 Dạ miễn phí ạ`,
    `1 Tôi gửi hồ sơ {number} ngày rồi mà chưa thấy trả lời
     2 Anh cho tôi xin mã hồ sơ
     1 BA-20{number}4
     2 Hồ sơ đang chờ ký, chậm nhất {day} có kết quả ạ`,
    `1 Cây trước nhà tôi nghiêng, sợ đổ
     2 Anh chụp giúp một tấm ảnh được không ạ?
     1 [photo]
     2 Đã chuyển đội cây xanh, {time} có người tới`,
  ],
};

export const places = [
  'đường Hòa Bình',
  'chợ Phú Lộc',
  'cầu Rạch Sen',
  'hẻm 12 Bờ Kè',
  'khu phố 3',
  'đường Trường Học',
  'bến xe',
  'công viên Hồ Sen',
  'ngã tư Cây Điệp',
  'đường Bờ Sông',
];
export const times = [
  '7 giờ',
  '7 giờ rưỡi',
  '8 giờ',
  '9 giờ',
  '10 giờ',
  '13 giờ 30',
  '14 giờ',
  '15 giờ',
  '16 giờ 30',
  '17 giờ',
  '19 giờ',
];
export const days = ['thứ hai', 'thứ ba', 'thứ tư', 'thứ năm', 'thứ sáu', 'thứ bảy', 'chủ nhật'];

export const groupNames: [name: string, setting: Setting][] = [
  ['Tổ dân phố 5 – Hòa Phú', 'street'],
  ['Giao ban UBND thị xã', 'office'],
  ['Đội phản ứng nhanh', 'office'],
  ['Phòng Quản lý đô thị', 'office'],
  ['Hẻm 12 Bờ Kè', 'street'],
  ['Chống ngập mùa mưa', 'office'],
  ['Tiêm chủng phường Hòa Phú', 'office'],
  ['Hội phụ huynh lớp 3A', 'street'],
  ['Ban tổ chức Tết Trung thu', 'office'],
  ['Chợ Phú Lộc', 'street'],
  ['Cải cách hành chính', 'office'],
  ['Câu lạc bộ đi bộ Hồ Sen', 'street'],
];
