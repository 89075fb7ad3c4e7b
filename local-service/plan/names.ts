/** Lanes take these in turn; those left over are numbered within their ward. */
export const laneNames = `
  Nguyễn Trãi, Lý Thường Kiệt, Phan Bội Châu, Phan Châu Trinh, Hoàng Diệu, Nguyễn Du, Hồ Xuân Hương, Đoàn Thị Điểm,
  Bà Huyện Thanh Quan, Nguyễn Đình Chiểu, Trương Định, Nguyễn Trung Trực, Lê Văn Hưu, Chu Văn An, Mạc Đĩnh Chi,
  Lương Thế Vinh, Nguyễn Bỉnh Khiêm, Lê Quý Đôn, Phạm Ngũ Lão, Yết Kiêu, Dã Tượng, Trần Quang Khải, Trần Bình Trọng,
  Trần Nhật Duật, Trần Khánh Dư, Đinh Tiên Hoàng, Lê Hoàn, Lý Thái Tổ, Ngô Quyền, Triệu Việt Vương, Mai Hắc Đế,
  Phùng Hưng, Khúc Thừa Dụ, Lê Lai, Nguyễn Chích, Đinh Lễ, Bùi Thị Xuân, Trần Quang Diệu, Ngô Thì Nhậm, Phan Huy Ích,
  Phan Huy Chú, Bùi Huy Bích, Cao Bá Quát, Nguyễn Công Trứ, Nguyễn Khuyến, Tú Xương, Tản Đà, Huỳnh Mẫn Đạt,
  Phan Văn Trị, Bùi Hữu Nghĩa, Nguyễn Thông, Trần Quý Cáp, Huỳnh Thúc Kháng, Lương Văn Can, Nguyễn Quyền, Trần Cao Vân,
  Thái Phiên, Đặng Dung, Đặng Tất, Nguyễn Cảnh Chân, Lê Thánh Tôn, Thân Nhân Trung, Ngô Sĩ Liên, Đào Duy Từ, Lê Hữu Trác,
  Tuệ Tĩnh, Hải Thượng, Cây Điệp, Cây Me, Hoa Sữa, Hoa Phượng, Bằng Lăng, Hàng Dừa, Bến Gỗ, Lò Gốm, Lò Chén, Xóm Chài,
  Chợ Cũ, Giếng Nước, Đình Thần, Miễu Bà, Cầu Ván, Bàu Sen, Gò Dưa, Vườn Trầu, Rạch Chanh, Ao Làng, Ông Cả`
  .split(',')
  .map((name) => name.trim());

/**
 * Rows run from south to north and names within a row from west to east, matching the edges in
 * town.ts: 'Hồ Sen', third row and second name, reaches from 150 to 1150 east and from 420 to 2800
 * north. A further row or name needs a further edge there. Some wards share their name with a
 * street, and then positionOf takes the street.
 */
export const wardNames = [
  ['Tân Lộc', 'An Thạnh', 'Vĩnh Phước'],
  ['Hòa Phú', 'Phú Lộc', 'Long Điền'],
  ['Bến Gỗ', 'Hồ Sen', 'Phước Hòa'],
];
