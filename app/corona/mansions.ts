/**
 * What the days of the 28 lunar mansions are good for, and what to avoid on them.
 * They follow each other day by day, here from the mansion Ngưu on.
 */
export const mansions: [good: string, bad: string][] = [
  // Ngưu, Nữ, Hư, Nguy, Thất, Bích: the north.
  ['Đi thuyền, may áo mũ.', 'Khởi công việc gì cũng bất lợi, nhất là xây nhà, cưới gả, khai trương, gieo cấy, xuất hành đường bộ.'],
  ['May màn, may áo.', 'Khởi công trăm việc đều có hại, nhất là trổ cửa, khơi đường nước, chôn cất, nộp đơn kiện.'],
  ['Hư nghĩa là hư hoại: không có việc gì hợp với ngày sao Hư.', 'Khởi công trăm việc đều không may, nhất là xây nhà, cưới gả, khai trương, trổ cửa, đào kênh.'],
  ['Chôn cất rất tốt, kê giường được bình yên.', 'Dựng nhà, trổ cửa, cất nóc, đào mương, tháo nước, đi thuyền.'],
  ['Khởi công trăm việc đều tốt, nhất là xây nhà, cưới gả, chôn cất, trổ cửa, làm thủy lợi, đi thuyền.', 'Sao Thất đại cát, không có việc gì phải kiêng.'],
  ['Mọi việc đều tốt, nhất là xây nhà, cưới gả, chôn cất, khai trương, xuất hành, làm việc thiện.', 'Sao Bích toàn cát, không có việc gì phải kiêng.'],
  // Khuê, Lâu, Vị, Mão, Tất, Chủy, Sâm: the west.
  ['Dựng nhà, nhập học, đi xa cầu công danh, may áo.', 'Chôn cất, khai trương, trổ cửa, khơi đường nước, đào ao giếng, thưa kiện, kê giường.'],
  ['Khởi công mọi việc đều tốt, nhất là dựng cột, cất lầu, cưới gả, trổ cửa, làm thủy lợi, may áo.', 'Đóng giường, kê giường, đi đường thủy.'],
  ['Khởi công việc gì cũng có lợi, nhất là cưới gả, xây cất, phát cỏ vỡ đất, gieo trồng, chọn giống.', 'Đi thuyền.'],
  ['Xây dựng, khởi công.', 'Chôn cất là đại kỵ. Tránh cưới gả, trổ cửa, tháo nước, khai trương, xuất hành, kê giường.'],
  ['Việc gì cũng tốt, nhất là chôn cất, cưới gả, trổ cửa, đào giếng. Làm ruộng, khai trương, xuất hành, nhập học cũng tốt.', 'Đi thuyền.'],
  ['Không có việc gì hợp với ngày sao Chủy.', 'Khởi công việc gì cũng không tốt. Kỵ nhất là chôn cất, sửa đắp mồ mả, đóng sẵn quan tài.'],
  ['Xây nhà, trổ cửa, nhập học, đi thuyền, đào mương, làm thủy lợi.', 'Cưới gả, chôn cất, đóng giường, kê giường, kết bạn.'],
  // Tỉnh, Quỷ, Liễu, Tinh, Trương, Dực, Chẩn: the south.
  ['Xây cất, trổ cửa, khơi đường nước, đào giếng, nhậm chức, nhập học, đi thuyền.', 'Chôn cất, sửa sang phần mộ, đóng sẵn quan tài.'],
  ['Chôn cất, phát cỏ vỡ đất, may áo.', 'Khởi công việc gì cũng có hại, nhất là xây nhà, cưới gả, trổ cửa, đào ao giếng, xây tường, dựng cột.'],
  ['Không có việc gì hợp với ngày sao Liễu.', 'Khởi công việc gì cũng bất lợi, nhất là chôn cất, xây đắp, trổ cửa, đào ao, làm thủy lợi.'],
  ['Xây dựng phòng mới.', 'Chôn cất, cưới gả, khơi đường nước.'],
  ['Khởi công trăm việc đều tốt, nhất là xây nhà, lợp mái, trổ cửa, cưới gả, chôn cất, làm ruộng, may áo.', 'Sửa thuyền, đóng thuyền, hạ thủy thuyền mới.'],
  ['May áo sẽ được tiền tài.', 'Chôn cất, cưới gả, xây nhà, cất nóc, trổ cửa, làm thủy lợi.'],
  ['Khởi công mọi việc đều tốt lành, nhất là cất lầu gác, chôn cất, cưới gả. Dựng trại, xuất hành cũng tốt.', 'Đi thuyền.'],
  // Giác, Cang, Đê, Phòng, Tâm, Vĩ, Cơ: the east.
  ['Khởi công mọi việc đều vinh hiển. Cưới gả sinh con quý, thi cử đỗ đạt.', 'Chôn cất, xây đắp hay sửa mộ. Trẻ sinh ngày sao Giác khó nuôi, nên lấy tên sao đặt cho con.'],
  ['May màn, may áo sẽ có lộc ăn.', 'Chôn cất, cưới gả, tranh chấp kiện tụng, khởi công xây nhà.'],
  ['Sao Đê đại hung, không có việc gì hợp với ngày này.', 'Khởi công xây dựng, chôn cất, cưới gả, xuất hành, nhất là đi đường thủy.'],
  ['Khởi công mọi việc đều tốt, nhất là xây nhà, cưới gả, chôn cất, xuất hành, đi thuyền, mưu sự, may áo.', 'Sao Phòng đại cát, không kỵ việc gì.'],
  ['Không có việc gì hợp với ngày này.', 'Mọi việc khởi công đều có hại, nhất là xây cất, cưới gả, chôn cất, đóng giường, kiện tụng.'],
  ['Mọi việc đều tốt, nhất là khởi công, chôn cất, cưới gả, trổ cửa, đào ao giếng, khai trương.', 'Đóng giường, kê giường, đi thuyền.'],
  ['Khởi công trăm việc đều tốt, nhất là chôn cất, sửa sang mồ mả, trổ cửa, khai trương, xuất hành, làm thủy lợi.', 'Đóng giường, kê giường, đi thuyền.'],
  // Đẩu begins the north.
  ['Khởi công trăm việc đều tốt, nhất là sửa phần mộ, trổ cửa, may áo mũ, kinh doanh, giao dịch, cầu công danh.', 'Rất kỵ đi thuyền.'],
];
