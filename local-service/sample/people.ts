import { anonymousAccount } from '../../app/settings/deployments/town';
import { Random } from './random';

export interface Person {
  id: string;
  fullName: string;
  account: string;
  female: boolean;
  phone: string;
  /** Officials only. */
  position?: string;
  departmentId?: string;
}

export const departments = [
  { id: '300001', name: 'Văn phòng UBND thị xã', parentId: '-1' },
  { id: '300002', name: 'Phòng Quản lý đô thị', parentId: '-1' },
  { id: '300003', name: 'Phòng Y tế', parentId: '-1' },
  { id: '300004', name: 'Phòng Tài nguyên và Môi trường', parentId: '-1' },
  { id: '300005', name: 'Công an thị xã', parentId: '-1' },
  { id: '300006', name: 'Trung tâm Hành chính công', parentId: '300001' },
  { id: '300007', name: 'Đội Trật tự đô thị', parentId: '300002' },
  { id: '300008', name: 'Trạm Y tế phường Hòa Phú', parentId: '300003' },
];

/** Officials sit in the departments in turn, so each has a head first. */
const officials = [
  ['Nguyễn Minh Khoa', 'Chánh Văn phòng'],
  ['Trần Thị Thu Hà', 'Trưởng phòng'],
  ['Lê Quốc Bảo', 'Bác sĩ, Trưởng phòng'],
  ['Phạm Ngọc Lan', 'Trưởng phòng'],
  ['Võ Thành Long', 'Phó Trưởng Công an'],
  ['Đặng Thị Mỹ Linh', 'Giám đốc Trung tâm'],
  ['Huỳnh Văn Tài', 'Đội trưởng'],
  ['Bùi Thanh Trúc', 'Trạm trưởng'],
  ['Hoàng Gia Huy', 'Chuyên viên'],
  ['Ngô Thị Bích Ngọc', 'Chuyên viên'],
  ['Dương Hoàng Nam', 'Cán bộ y tế dự phòng'],
  ['Lý Kim Oanh', 'Chuyên viên'],
  ['Phan Đức Thịnh', 'Cảnh sát khu vực'],
  ['Trương Thị Hồng Nhung', 'Cán bộ tiếp nhận hồ sơ'],
  ['Đỗ Mạnh Cường', 'Đội viên'],
  ['Vũ Thị Phương Thảo', 'Điều dưỡng'],
  ['Nguyễn Hữu Phước', 'Văn thư'],
  ['Cao Thị Diễm My', 'Kỹ sư hạ tầng'],
  ['Lâm Chí Kiên', 'Bác sĩ'],
  ['Tạ Thị Thanh Vân', 'Chuyên viên'],
  ['Mai Xuân Trường', 'Cảnh sát giao thông'],
  ['Nguyễn Thị Kim Chi', 'Trực tổng đài'],
] as const;

const citizens = [
  'Nguyễn Văn Hùng',
  'Trần Thị Mai',
  'Lê Văn Sơn',
  'Phạm Thị Hoa',
  'Huỳnh Ngọc Ánh',
  'Võ Văn Tâm',
  'Đặng Quang Vinh',
  'Bùi Thị Ngân',
  'Hồ Minh Tuấn',
  'Ngô Gia Hân',
  'Dương Thị Tuyết',
  'Lý Hải Đăng',
  'Phan Thị Yến',
  'Trương Công Danh',
  'Đỗ Thị Thùy Dung',
  'Vũ Anh Khoa',
  'Nguyễn Thị Bé Ba',
  'Cao Văn Lộc',
  'Lâm Thị Quỳnh Như',
  'Tạ Văn Đông',
  'Mai Thị Lệ',
  'Trịnh Quốc Việt',
  'Đinh Thị Xuân',
  'Lương Hoài Nam',
  'Châu Thị Cẩm Tú',
  'Hà Văn Quyết',
  'Tô Thị Hạnh',
  'Quách Gia Bảo',
  'Thái Thị Minh Thư',
  'Kiều Văn Phong',
  'Nguyễn Ngọc Trâm',
  'Trần Bảo Châu',
  'Lê Thị Hồng Đào',
  'Phạm Tuấn Kiệt',
  'Huỳnh Thị Sáu',
  'Võ Nhật Minh',
  'Đặng Thị Trà My',
];

const FEMALE = /Thị|Ngọc Lan|Thanh Trúc|Kim Oanh|Ngọc Ánh|Gia Hân|Ngọc Trâm|Bảo Châu/;

/** The citizen whom the client is when nobody has signed in. */
export const visitor: Person = {
  id: anonymousAccount.anonymousId,
  fullName: 'Công dân Bình An',
  account: 'congdan',
  female: false,
  phone: '',
};

const random = new Random(7);

const person = (fullName: string, index: number): Person => {
  const words = plain(fullName).split(' ');
  const initials = words.slice(0, -1).map((word) => word[0]);
  return {
    id: String(101 + index),
    fullName,
    account: `${words.at(-1)}${initials.join('')}`,
    female: FEMALE.test(fullName),
    phone: `09${random.between(10_000_000, 99_999_999)}`,
  };
};

export const staff: Person[] = officials.map(([fullName, position], index) => ({
  ...person(fullName, index),
  position,
  departmentId: departments[index % departments.length]?.id,
}));
export const residents: Person[] = citizens.map((fullName, index) => person(fullName, staff.length + index));
/** They have no account: they only fill long lists. */
export const neighbours: Person[] = Array.from({ length: 300 }, (_, index) => {
  const [family = '', middle = ''] = (citizens[index % citizens.length] ?? '').split(' ');
  const given = (citizens[(index * 7 + 3) % citizens.length] ?? '').split(' ').at(-1);
  return { ...person(`${family} ${middle} ${given}`, index), id: String(5001 + index) };
});
export const people: Person[] = [visitor, ...staff, ...residents];

/** Without marks and capitals, as people type when they search. */
export function plain(text: string): string {
  return text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd');
}
