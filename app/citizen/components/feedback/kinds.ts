/** What a citizens' list invites to, by its kind. */
export const listKinds = {
  feedback: {
    guide: 'Gửi ý kiến tới trực tiếp các cơ quan chức năng trong tỉnh. Các cơ quan có trách nhiệm xử lý và phản hồi kết quả tới người dân.',
    invitation: 'Xin mời công dân góp ý',
    button: 'Gửi ý kiến',
  },
  notify: {
    guide: 'Nơi nhận trực tiếp tin tức, hoạt động đang diễn ra trong tỉnh.',
    invitation: 'Xin mời viết thông báo',
    button: 'ĐĂNG THÔNG BÁO',
  },
  urgen: {
    guide: 'Nơi nhận trực tiếp các thông tin quan trọng, khẩn cấp từ các cơ quan chức năng trong tỉnh.',
    invitation: 'Xin mời báo khẩn cấp',
    button: 'BÁO KHẨN CẤP',
  },
};

export type ListKind = keyof typeof listKinds;
