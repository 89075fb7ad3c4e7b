import { town as shared } from '../../app/settings/deployments/town';
import { addressAt } from '../plan/addresses';
import { toCoordinates, toSpot, type Spot } from '../plan/ground';
import { holds } from '../plan/shapes';
import { town, wards } from '../plan/town';
import { Random } from './random';

export interface Facility {
  name: string;
  description: string;
  subtype: string;
  Latitude: number;
  longitude: number;
}

/** Kinds of health services, with the colour and the sign of each on the map. */
export const facilityKinds = [
  { name: 'Bệnh viện', color: '#FF001A', sign: 'hospital' },
  { name: 'Cơ sở khám bệnh', color: '#0f67b8', sign: 'clinic' },
  { name: 'Cơ sở xét nghiệm Covid-19', color: '#FFC900', sign: 'test' },
  { name: 'Nhà thuốc', color: '#45ED5C', sign: 'pharmacy' },
  { name: 'Trạm y tế, trung tâm y tế', color: '#7E57C2', sign: 'station' },
] as const;

type Kind = (typeof facilityKinds)[number]['name'];

/** What most of them are, with how they are called before a name of their own. */
const common: [kind: Kind, title: string, hours: string][] = [
  ['Nhà thuốc', 'Nhà thuốc', 'Mở cửa 7–22 giờ'],
  ['Nhà thuốc', 'Nhà thuốc', 'Trực cả đêm'],
  ['Nhà thuốc', 'Nhà thuốc', 'Mở cửa 6–21 giờ'],
  ['Cơ sở khám bệnh', 'Phòng khám', 'Khám 17–20 giờ'],
  ['Cơ sở khám bệnh', 'Nha khoa', 'Nghỉ chủ nhật'],
  ['Cơ sở xét nghiệm Covid-19', 'Điểm xét nghiệm', 'Trả kết quả trong ngày'],
];

const owners = ['An', 'Bảo', 'Đức', 'Gia', 'Hồng', 'Kim', 'Minh', 'Ngọc', 'Phúc', 'Quỳnh', 'Thanh', 'Thiện', 'Tuệ', 'Xuân'];
const wishes = ['Bình', 'Châu', 'Hòa', 'Hương', 'Lâm', 'Lộc', 'Nhân', 'Phương', 'Tâm', 'Thảo', 'Thịnh', 'Vinh'];

const site = (name: string): Spot => town.points.find((point) => point.name === name)!.spot;

function facility(subtype: Kind, name: string, spot: Spot, note: string): Facility {
  const [longitude, Latitude] = toCoordinates(spot);
  const address = addressAt([longitude, Latitude])?.split(', ').slice(0, 2).join(', ');
  return { name, description: `${address}. ${note}`, subtype, Latitude, longitude };
}

/** Those that everybody knows come first. */
export function buildFacilities(count: number): Facility[] {
  const random = new Random(31);
  const hospital = site('Bệnh viện thị xã');
  const known = [
    // In the same house, and so at the same position.
    facility('Nhà thuốc', 'Nhà thuốc Bệnh viện thị xã', hospital, 'Trực cả đêm'),
    facility('Bệnh viện', 'Bệnh viện thị xã', hospital, 'Cấp cứu 24 giờ'),
    facility('Bệnh viện', 'Bệnh viện Đa khoa Bến Gỗ', [-760, 1300], 'Cấp cứu 24 giờ'),
    facility('Bệnh viện', 'Bệnh viện Phụ sản Vĩnh Phước', [1480, -1800], 'Cấp cứu 24 giờ'),
    facility('Trạm y tế, trung tâm y tế', 'Trạm Y tế Hòa Phú', site('Trạm Y tế Hòa Phú'), 'Khám và tiêm chủng'),
    facility('Trạm y tế, trung tâm y tế', 'Trạm Y tế Phú Lộc', site('Trạm Y tế Phú Lộc'), 'Khám và tiêm chủng'),
    facility('Trạm y tế, trung tâm y tế', 'Trung tâm Y tế Bình An', [-240, 760], 'Khám và tiêm chủng'),
    facility('Nhà thuốc', 'Nhà thuốc Hồ Sen', [640, -330], 'Trực cả đêm'),
    // Where maps of the town open.
    facility('Nhà thuốc', 'Nhà thuốc Trung tâm', toSpot([shared.lon, shared.lat]), 'Mở cửa 7–22 giờ'),
  ];
  const streets = town.lines.filter(({ name, kind }) => name && kind !== 'stream');
  const spots = streets.flatMap((street) => street.spots).filter((spot) => wards.some((ward) => holds(ward, spot)));
  const others = Array.from({ length: Math.max(0, count - known.length) }, () => {
    const [east, north] = random.pick(spots);
    const [kind, title, hours] = random.pick(common);
    return facility(kind, `${title} ${random.pick(owners)} ${random.pick(wishes)}`, [east + random.between(-30, 30), north + random.between(-30, 30)], hours);
  });
  return [...known, ...others];
}
