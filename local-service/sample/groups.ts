import { town as shared } from '../../app/settings/deployments/town';
import { join, type Role } from '../groups';
import { HERE } from '../here';
import type { Store } from '../store';
import { people, residents, staff, type Person } from './people';

type Tag = readonly [id: string, name: string, below?: readonly Tag[]];

interface SampleGroup {
  id: string;
  name: string;
  objectType: number;
  describe: string;
  icon: string;
  /** What is posted there. */
  entryTypes: number[];
  tags: readonly Tag[];
  parentId?: string;
  /** Citizens post there too. */
  open?: boolean;
  /** Everyone when absent. */
  members?: Person[];
  /** Everybody knows that there is the group, but only its members get in. */
  closed?: boolean;
  /** New entries that its members haven't seen yet. */
  unread?: number;
}

export const fields: Tag[] = [
  ['800001', 'Giao thông', [['800111', 'Mặt đường'], ['800112', 'Đèn tín hiệu'], ['800113', 'Biển báo']]],
  ['800002', 'Môi trường', [['800121', 'Rác thải'], ['800122', 'Cây xanh'], ['800123', 'Tiếng ồn']]],
  ['800003', 'Chiếu sáng', [['800131', 'Đèn đường'], ['800132', 'Đèn công viên']]],
  ['800004', 'Trật tự đô thị', [['800141', 'Lấn chiếm vỉa hè'], ['800142', 'Đậu xe']]],
  ['800005', 'Y tế'],
  ['800006', 'Cấp thoát nước', [['800161', 'Nước máy'], ['800162', 'Thoát nước']]],
];

export const ids = {
  urgent: shared.groupIdKhanCap,
  notices: shared.groupIdThongBaoChinhQuyen,
  feedback: shared.groupIdGopY,
  forum: '700004',
  staffRoom: '700005',
  market: '700006',
  walkers: '700007',
  papers: '700008',
  handbook: '700009',
  neighbours: '700010',
  appFeedback: shared.groupIdGopYApp,
};

export const groups: SampleGroup[] = [
  {
    id: ids.urgent,
    name: 'Thông báo khẩn',
    objectType: 18,
    describe: 'Cảnh báo từ các cơ quan chức năng',
    icon: 'warning',
    entryTypes: [3],
    tags: [
      ['800011', 'Thời tiết'],
      ['800012', 'An ninh'],
      ['800013', 'Điện nước'],
    ],
    unread: 1,
  },
  {
    id: ids.notices,
    name: 'Thông báo chính quyền',
    objectType: 18,
    describe: 'Tin tức và hoạt động của thị xã',
    icon: 'bell',
    entryTypes: [3],
    tags: [
      ['800021', 'Hành chính'],
      ['800022', 'Hạ tầng'],
      ['800023', 'Y tế'],
      ['800024', 'Văn hóa'],
    ],
    unread: 3,
  },
  {
    id: ids.feedback,
    name: 'Góp ý công dân',
    objectType: 20,
    describe: 'Ý kiến của người dân và kết quả xử lý',
    icon: 'feedback',
    entryTypes: [2],
    tags: fields,
    open: true,
  },
  {
    id: ids.forum,
    name: 'Diễn đàn Bình An',
    objectType: 99,
    describe: 'Chuyện trò trong thị xã',
    icon: 'people',
    entryTypes: [0],
    tags: [
      ['800031', 'Hỏi đáp'],
      ['800032', 'Chia sẻ'],
      ['800033', 'Cho và tặng'],
    ],
    open: true,
    unread: 2,
  },
  {
    id: ids.market,
    parentId: ids.forum,
    name: 'Chợ phiên cuối tuần',
    objectType: 2,
    describe: 'Mua bán ở chợ Phú Lộc và quanh thị xã',
    icon: 'people',
    entryTypes: [0],
    tags: [
      ['800041', 'Đồ ăn'],
      ['800042', 'Đồ cũ'],
    ],
    open: true,
  },
  {
    id: ids.walkers,
    parentId: ids.forum,
    name: 'Câu lạc bộ đi bộ Hồ Sen',
    objectType: 4,
    describe: 'Gặp nhau 5 giờ 30 mỗi sáng ở cổng công viên',
    icon: 'people',
    entryTypes: [0],
    tags: [
      ['800101', 'Buổi sáng'],
      ['800102', 'Chuyến đi'],
    ],
    open: true,
  },
  {
    id: ids.staffRoom,
    name: 'Nội bộ UBND',
    objectType: 12,
    describe: 'Dành cho cán bộ',
    icon: 'document',
    entryTypes: [0, 1],
    tags: [
      ['800051', 'Công việc'],
      ['800052', 'Công đoàn'],
    ],
    members: staff,
  },
  {
    id: ids.papers,
    parentId: ids.staffRoom,
    name: 'Văn bản chỉ đạo',
    objectType: 12,
    describe: 'Văn bản theo năm',
    icon: 'document',
    entryTypes: [1],
    tags: [
      ['800061', '2026'],
      ['800062', '2025'],
      ['800063', 'Biểu mẫu'],
    ],
    members: staff,
  },
  {
    id: ids.handbook,
    name: 'Cẩm nang công dân',
    objectType: 100,
    describe: 'Việc cần biết, việc cần làm',
    icon: 'read',
    entryTypes: [0],
    tags: [
      ['800071', 'An toàn'],
      ['800072', 'Giấy tờ'],
    ],
  },
  {
    id: ids.neighbours,
    name: 'Tổ dân phố 7',
    objectType: 12,
    describe: 'Chỉ dành cho các hộ trong tổ',
    icon: 'people',
    entryTypes: [0],
    tags: [['800081', 'Tin trong tổ']],
    open: true,
    members: residents.slice(0, 12),
    closed: true,
  },
  {
    id: ids.appFeedback,
    name: 'Góp ý ứng dụng',
    objectType: 12,
    describe: 'Ý kiến của bạn về ứng dụng này',
    icon: 'feedback',
    entryTypes: [2],
    tags: [
      ['800091', 'Báo lỗi', [['800093', 'Đăng nhập'], ['800094', 'Hiển thị'], ['800095', 'Thông báo']]],
      ['800092', 'Đề xuất', [['800096', 'Chức năng mới'], ['800097', 'Giao diện']]],
    ],
    open: true,
  },
];

export const tagIdsOf = (groupId: string) => groups.find(({ id }) => id === groupId)?.tags.map(([id]) => id) ?? [];

const roleOf = (person: Person): Role => (person === staff[0] ? 'admin' : person.position ? 'moderator' : 'member');

export function fillGroups(store: Store): void {
  groups.forEach((group, order) => {
    const { id, name, objectType, describe, icon, entryTypes, open, members = people, closed, unread = 0 } = group;
    const information = {
      describe,
      groupType: objectType,
      icon: `${HERE}/pictures/icons/${icon}.png`,
      entryTypes,
      tagView: 0,
    };
    const config = { groupConfigs: [], notifyType: 0, publish: true };
    const membersOnly = members !== people;
    store.put(
      'Group',
      id,
      { name, parentId: group.parentId ?? '-1', objectType },
      { information, config, openToCitizens: open, membersOnly },
    );
    const groupScore = 100 - order;
    if (!membersOnly || closed) store.link('HasGroup', shared.companyId, { id, score: groupScore });
    (closed ? people : members).forEach((person, place) => {
      const role = members.includes(person) ? roleOf(person) : 'guest';
      // Talk is only announced to those who ask for it.
      join(store, id, person.id, {
        role,
        unread,
        groupScore,
        memberScore: people.length - place,
        follow: open ? 0 : 1,
      });
    });

    fillTags(store, id, group.tags);
  });
}

function fillTags(store: Store, ownerId: string, tags: readonly Tag[], parentId = '-1') {
  const info = JSON.stringify({ typeName: parentId === '-1' ? 'Lĩnh vực' : 'Vấn đề' });
  tags.forEach(([id, name, below = []], place) => {
    store.put('Tag', id, { name, parentId, objectType: 0, info });
    store.link('HasTag', ownerId, { id, score: 100 - place });
    fillTags(store, id, below, id);
  });
}
