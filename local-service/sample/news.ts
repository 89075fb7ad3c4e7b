type Article = [title: string, summary: string, body: string];

const places = [
  'Hòa Phú', 'Phú Lộc', 'An Thạnh', 'Rạch Sen', 'Tân Hòa', 'Vĩnh An', 'Bến Đò', 'Gò Chùa', 'Cầu Mới', 'Xóm Lò', 'Đồng Dừa', 'Giếng Đá',
  'Bàu Tre', 'Suối Cát', 'Mỹ Lộc', 'Hồ Sen',
];

const stories: ((place: string) => Article)[] = [
  (place) => [
    `${place} có thêm điểm tiêm chủng lưu động`,
    'Mở cửa từ 7 giờ đến 20 giờ, kể cả cuối tuần.',
    'Người dân chỉ cần mang theo giấy tờ tùy thân. Ai đi lại khó khăn có thể gọi trạm y tế để được tiêm tại nhà.',
  ],
  (place) => [
    `Trường tiểu học ${place} mở thư viện ngoài trời`,
    'Hơn 1.200 cuốn sách do phụ huynh và học sinh cũ tặng.',
    'Thư viện nằm dưới hàng cây cạnh sân trường và mở cho cả xóm vào chiều thứ bảy. Các em lớp năm thay nhau làm thủ thư.',
  ],
  (place) => [
    `Chợ ${place} nhận thanh toán không tiền mặt`,
    'Chín trên mười sạp đã có mã để quét.',
    'Đoàn thanh niên tới từng sạp hướng dẫn trong hai tuần. Ban quản lý chợ vẫn giữ quầy đổi tiền lẻ cho người quen trả tiền mặt.',
  ],
  (place) => [
    `Đường vào ${place} thông xe sớm một tháng`,
    'Mặt đường rộng 7 mét, có lối đi riêng cho xe đạp.',
    'Đơn vị thi công làm ban đêm để không ảnh hưởng việc đi lại. Tuyến xe buýt số 3 sẽ chạy qua đây từ tuần tới.',
  ],
  (place) => [
    `Người dân ${place} trồng 200 cây bóng mát`,
    'Mỗi hộ nhận chăm một cây trước nhà.',
    'Cây giống do vườn ươm thị xã tặng. Sau ba tháng, những cây không sống được sẽ được thay miễn phí.',
  ],
  (place) => [
    `Trạm y tế ${place} khám miễn phí cho người cao tuổi`,
    'Đo huyết áp, thử đường huyết và khám mắt vào sáng thứ năm.',
    'Bác sĩ của bệnh viện thị xã cùng tham gia. Kết quả được lưu trên ứng dụng để lần khám sau không phải làm lại từ đầu.',
  ],
  (place) => [
    `${place} thay toàn bộ đèn đường`,
    'Đèn mới sáng hơn và tốn điện ít hơn một nửa.',
    'Đèn hỏng tự báo về trung tâm và được sửa trong ngày. Người dân vẫn có thể gửi phản ánh kèm ảnh qua ứng dụng.',
  ],
  (place) => [
    `Lớp bơi miễn phí cho trẻ em ${place}`,
    'Mỗi khóa mười buổi, có áo phao và cứu hộ.',
    'Giáo viên thể dục của các trường đứng lớp. Khóa đầu tiên đã kín chỗ, khóa sau nhận đăng ký từ thứ hai.',
  ],
  (place) => [
    `${place} phân loại rác tại nhà: kết quả sau một tháng`,
    'Lượng rác phải chôn lấp giảm một phần ba.',
    'Rác hữu cơ được ủ thành phân cho vườn rau chung. Xe thu gom rác tái chế chạy vào sáng thứ tư và thứ bảy.',
  ],
  (place) => [
    `Nhóm bạn trẻ ${place} giúp người già dùng điện thoại`,
    'Gọi video cho con cháu, đặt lịch khám, xem thông báo của thị xã.',
    'Buổi hướng dẫn diễn ra ở nhà văn hóa mỗi tối thứ sáu. Ai cũng có một bạn trẻ ngồi cạnh, học tới khi làm được mới thôi.',
  ],
  (place) => [
    `Bữa cơm gia đình ${place}: 30 mâm cơm, một giải nhất`,
    'Món cá kho của bà Sáu được chọn sau hai vòng nếm.',
    'Công thức của các đội được in thành sách nhỏ phát cho người dự. Tiền bán vé góp vào quỹ học bổng của khu phố.',
  ],
  (place) => [
    `${place} nạo vét kênh trước mùa mưa`,
    'Bốn điểm hay ngập đã được thông dòng.',
    'Thị xã lắp thêm thước đo nước có cảnh báo qua điện thoại. Bà con được nhắc không đổ rác xuống kênh.',
  ],
];

/** What happened here and there in town; no two of the first 192 are the same. */
export const townNews: Article[] = Array.from({ length: 192 }, (_, index) =>
  stories[index % stories.length]!(places[(index + Math.floor(index / 48)) % places.length]!));

/** What the town's own camera team has filmed. */
export const films: [title: string, content: string, place: string][] = [
  ['Một vòng Hồ Sen buổi sớm', 'Tám giây bên mặt nước, trước khi thị xã thức dậy.', 'Truyền hình Bình An'],
  ['Rửa tay đúng cách trong 30 giây', 'Sáu bước, làm theo cùng các em lớp một trường Hồ Sen.', 'Trạm y tế Hòa Phú'],
  ['Khai báo y tế trên ứng dụng', 'Mở mục khai báo, điền ba ô và gửi. Vậy là xong.', 'Truyền hình Bình An'],
  ['Bên trong đội phản ứng nhanh', 'Một ca trực đêm của đội chống ngập.', 'Truyền hình Bình An'],
  ['Chợ Phú Lộc lúc 4 giờ sáng', 'Rau từ vườn ra chợ như thế nào?', 'Đài truyền thanh Phú Lộc'],
  ['Đeo khẩu trang thế nào cho kín', 'Bác sĩ trạm y tế chỉ ba lỗi hay gặp.', 'Trạm y tế An Thạnh'],
];
