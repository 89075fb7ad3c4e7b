import { mapGroupId, town as shared } from '../../app/settings/deployments/town';
import { HERE } from '../here';
import type { Store } from '../store';
import { fillApps } from './apps';
import { facilityKinds } from './facilities';
import { fillGroups } from './groups';
import { departments, people, staff, visitor } from './people';

export const town = {
  companyId: shared.companyId,
  newsId: shared.appHomeId,
  centre: { latitude: shared.lat, longitude: shared.lon },
};

const icon = (name: string) => `${HERE}/pictures/icons/${name}.png`;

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
      [mapGroupId]: facilityKinds.map(({ name, color }, index) => ({ id: String(index + 1), name, color })),
    },
    pointGraphics: facilityKinds.map(({ name, sign }) => ({ graphicId: name, graphic: `${HERE}/pictures/signs/${sign}.png` })),
  },
  voiceConfig: {
    commands: [
      { voice: 'nhắn tin cho', command: 'messenger' },
      { voice: 'mở nhóm', command: 'group' },
      { voice: 'đọc văn bản', command: 'docvanban' },
      { voice: 'đổi lịch âm dương', command: 'doilich' },
      { voice: 'tìm trên bản đồ', command: 'timbando' },
      { voice: 'tra cứu', command: 'tracuu' },
      { voice: 'mở', command: 'tienich' },
    ],
    apps: {
      messenger: {},
      group: {},
      docvanban: {},
      doilich: { defaultNavigate: 'ChuyenDoiAmDuong' },
      timbando: { defaultNavigate: 'SearchMapScreen' },
      tracuu: { title: 'Tra cứu', defaultURI: `${HERE}/town/tra-cuu?tim={keySearch}` },
      tienich: {
        items: {
          'thời tiết': { navigate: 'WeatherScreen' },
          'thủ tục hành chính': { URI: `${HERE}/town/thu-tuc`, header: 'Thủ tục hành chính' },
          'xe buýt': { URI: `deeplink_binhanbus://tram_error_${HERE}/town/xe-buyt`, header: 'Xe buýt' },
          'học trực tuyến': { URI: '#' },
        },
      },
    },
    appToVoice: {},
  },
};

const jobTitles = ['Trưởng đơn vị', 'Chuyên viên chính', 'Chuyên viên'];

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
  const titles = [...new Set(staff.flatMap(({ position }) => position ?? []))];
  const positionIds = new Map(titles.map((title, index) => [title, String(310_001 + index)]));
  const define = (kind: string, id: string, data: Record<string, unknown>, score: number) => {
    store.put(kind, id, data);
    store.link(`Has${kind}`, town.companyId, { id, score });
  };
  titles.forEach((fullName, index) => define('Position', positionIds.get(fullName) ?? '', { fullName }, 100 - index));
  jobTitles.forEach((name, index) =>
    define('JobTitle', String(320_001 + index), { name, level: String(index + 1) }, 100 - index),
  );

  people.forEach((person, index) => {
    const { id, position, departmentId } = person;
    const place = { id, score: people.length - index };
    store.link('HasCompany', id, { id: town.companyId, score: 1 });
    if (person !== visitor) store.link('HasUser', town.companyId, place);
    if (!position || !departmentId) return;
    // Each department has its head first.
    const jobTitleId = String(320_001 + Math.min(jobTitles.length - 1, Math.floor((index - 1) / departments.length)));
    const data = { userId: id, departmentId, positionId: positionIds.get(position), jobTitleId };
    store.link('HasUser', departmentId, { ...place, data });
  });

  fillGroups(store);
  fillApps(store);
}
