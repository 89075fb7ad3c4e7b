import { town as shared } from '../../app/settings/deployments/town';
import { HERE } from '../here';
import { SHARED } from '../lists';
import type { Store } from '../store';
import { departments, people, staff, visitor } from './people';

export const town = {
  companyId: shared.companyId,
  newsId: shared.appHomeId,
  urgentId: shared.groupIdKhanCap,
  noticesId: shared.groupIdThongBaoChinhQuyen,
  feedbackId: shared.groupIdGopY,
  forumId: '700004',
  staffRoomId: '700005',
  centre: { latitude: shared.lat, longitude: shared.lon },
};

const icon = (name: string) => `${HERE}/pictures/icons/${name}.png`;

const groups = [
  {
    id: town.urgentId,
    name: 'Thông báo khẩn',
    objectType: 18,
    describe: 'Cảnh báo từ các cơ quan chức năng',
    icon: 'warning',
    entryTypes: [3],
  },
  {
    id: town.noticesId,
    name: 'Thông báo chính quyền',
    objectType: 18,
    describe: 'Tin tức và hoạt động của thị xã',
    icon: 'bell',
    entryTypes: [3],
  },
  {
    id: town.feedbackId,
    name: 'Góp ý công dân',
    objectType: 20,
    describe: 'Ý kiến của người dân và kết quả xử lý',
    icon: 'feedback',
    entryTypes: [2],
    open: true,
  },
  {
    id: town.forumId,
    name: 'Diễn đàn Bình An',
    objectType: 99,
    describe: 'Chuyện trò trong thị xã',
    icon: 'people',
    entryTypes: [0],
    open: true,
  },
  {
    id: town.staffRoomId,
    name: 'Nội bộ UBND',
    objectType: 12,
    describe: 'Dành cho cán bộ',
    icon: 'document',
    entryTypes: [0, 1],
    staffOnly: true,
  },
];

export const fields = [
  ['800001', 'Giao thông'],
  ['800002', 'Môi trường'],
  ['800003', 'Chiếu sáng'],
  ['800004', 'Trật tự đô thị'],
  ['800005', 'Y tế'],
] as const;

const apps: [name: string, url: string, icon: string][] = [
  ['Chụp ảnh phản ánh', 'chupanh', 'camera'],
  ['Gửi góp ý', `tolm://Feedback/groupId=${town.feedbackId}/type=feedback`, 'feedback'],
  ['Phản ánh người dân', 'tolm://PhanAnhNDScreen', 'people'],
  ['Thông báo chính quyền', `tolm://NtfG/groupId/${town.noticesId}`, 'bell'],
  ['Thông báo khẩn', `tolm://NtfG/groupId/${town.urgentId}`, 'warning'],
  ['Hỏi đáp', 'tolm://messenger/chat/gid.chatbot', 'robot'],
  ['Tin tức', `tolm://NewsScreen/id=${town.newsId}`, 'news'],
  ['Số khẩn cấp', 'tolm://CallUrgent', 'urgent'],
  ['Đường dây nóng', 'tolm://CallFeedback', 'phone'],
  ['Tình hình dịch', 'tolm://ThongKeScreen', 'chart'],
  ['Cơ sở y tế', `tolm://PointMap/groupId=${town.feedbackId}`, 'map'],
  ['Đọc văn bản', 'docvanban', 'read'],
  ['Tìm bằng giọng nói', 'timkiembanggiongnoi', 'voice'],
  ['Dịch', 'tolm://Translate', 'translate'],
  ['Thủ tục hành chính', `${HERE}/town/thu-tuc`, 'document'],
];

const numbers = (rows: [name: string, phone: string, icon: string][]) =>
  rows.map(([name, phone, picture]) => ({ name, phone, icon: icon(picture) }));

const mobileSettings = {
  avatar: `${HERE}/pictures/avatar.png?v=1`,
  textTabHeader: { Messenger: 'Tin nhắn' },
  header: `${HERE}/pictures/photos/3/1200x300.png?v=1`,
  serviceTextToSpeech: 'google',
  callUrgentNumbers: {
    listNumbers: numbers([
      ['Công an', '113', 'warning'],
      ['Cứu hỏa, cứu nạn', '114', 'bell'],
      ['Cấp cứu', '115', 'urgent'],
      ['Bệnh viện thị xã', '02743555115', 'urgent'],
      ['Điện lực Bình An', '02743555900', 'phone'],
      ['Cấp nước Bình An', '02743555800', 'phone'],
    ]),
    numbersSOS: [0, 1, 2, 3],
  },
  callFeedbackNumbers: {
    listNumbers: numbers([
      ['Tổng đài thị xã', '02743555022', 'phone'],
      ['Trung tâm Hành chính công', '02743555100', 'document'],
      ['Trật tự đô thị', '02743555200', 'people'],
      ['Vệ sinh môi trường', '02743555300', 'feedback'],
    ]),
    numbersFeedback: [0, 1, 2],
  },
  tinthoisu: `${HERE}/town/thoi-su`,
  tincovid: `${HERE}/town/dich-benh`,
  configMap: {
    pointTypes: {
      [town.feedbackId]: [
        { id: '1', name: 'Nhà thuốc', color: '#FF001A' },
        { id: '2', name: 'Cơ sở khám bệnh', color: '#0f67b8' },
        { id: '3', name: 'Cơ sở xét nghiệm Covid-19', color: '#FFC900' },
      ],
    },
    pointGraphics: [
      { graphicId: 'Nhà thuốc', graphic: icon('urgent') },
      { graphicId: 'Cơ sở khám bệnh', graphic: icon('map') },
      { graphicId: 'Cơ sở xét nghiệm Covid-19', graphic: icon('chart') },
    ],
  },
  voiceConfig: {
    commands: [
      { voice: 'nhắn tin cho', command: 'messenger' },
      { voice: 'mở nhóm', command: 'group' },
      { voice: 'đọc văn bản', command: 'docvanban' },
    ],
    apps: { messenger: {}, group: {}, docvanban: {} },
    appToVoice: {},
  },
};

/** The organisation itself: who belongs where, which groups and mini apps there are. */
export function fillOrganisation(store: Store): void {
  store.put('Company', town.companyId, {
    name: 'UBND thị xã Bình An',
    acronym: 'BA',
    domain: 'thixabinhan.vn',
    config: JSON.stringify({ infoMobileApp: mobileSettings }),
    extend: '{}',
  });

  departments.forEach((department, order) => {
    store.put('Department', department.id, { name: department.name, parentId: department.parentId, icon: '' });
    store.link('HasDepartment', town.companyId, {
      id: department.id,
      score: 100 - order,
      data: { order, expanded: true },
    });
  });
  const children = (parentId: string) => departments.filter((one) => one.parentId === parentId).map(({ id }) => id);
  store.documents.set(`${SHARED} /:owner/departmentChilds`, {
    DepartmentChild: Object.fromEntries(
      ['-1', ...departments.map(({ id }) => id)].map((id) => [id, { itemIds: children(id) }]),
    ),
  });

  const titles = [...new Set(staff.flatMap(({ position }) => position ?? []))];
  const positionIds = new Map(titles.map((title, index) => [title, String(310_001 + index)]));
  for (const [title, id] of positionIds) store.put('Position', id, { fullName: title });

  people.forEach((person, index) => {
    const { id, position, departmentId } = person;
    const place = { id, score: people.length - index };
    store.link('HasCompany', id, { id: town.companyId, score: 1 });
    if (person !== visitor) store.link('HasUser', town.companyId, place);
    if (!position || !departmentId) return;
    const data = { userId: id, departmentId, positionId: positionIds.get(position) };
    store.link('HasUser', departmentId, { ...place, data });
    store.link('HasUserDepartment', id, { id: departmentId, score: 1, data });
  });

  groups.forEach(
    ({ id, name, objectType, describe, icon: picture, entryTypes, open = false, staffOnly = false }, order) => {
      const information = { describe, groupType: objectType, icon: icon(picture), entryTypes, tagView: 0 };
      store.put(
        'Group',
        id,
        { name, parentId: '-1', objectType },
        {
          information,
          config: { groupConfigs: [], notifyType: 0, publish: true },
          openToCitizens: open,
        },
      );
      const score = 100 - order;
      if (!staffOnly) store.link('HasGroup', town.companyId, { id, score });
      for (const person of staffOnly ? staff : people) {
        const roles = [person.position ? 'user.type.moderator' : 'user.type.member'];
        store.link('HasGroup', person.id, {
          id,
          score,
          data: { roles, unread: 0, expanded: true, follow: 1, order, notifyType: 0 },
        });
        store.link('HasUser', id, { id: person.id, score: people.length - people.indexOf(person), data: { roles } });
      }
    },
  );

  fields.forEach(([id, name], order) => {
    store.put('Tag', id, { name, parentId: '-1', objectType: 0, info: JSON.stringify({ typeName: 'Lĩnh vực' }) });
    store.link('HasTag', town.feedbackId, { id, score: 100 - order });
  });

  const appIds = apps.map(([name, url, picture], order) => {
    const id = String(610_001 + order);
    store.put('App', id, { name, url, icon: icon(picture), publish: true, link: '' });
    store.link('HasApps', SHARED, { id, score: 100 - order });
    return id;
  });
  store.documents.set(`${SHARED} /:owner/applicationChilds`, { AppChild: { '-1': { itemIds: appIds } } });
}
