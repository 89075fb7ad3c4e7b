import type { CitizenEditionRecord } from '../types';

/**
 * The invented town that the local service serves; it and the client agree on these. They stand apart from the local
 * deployment, which reads the addresses of a running service when it is loaded.
 */
export const anonymousAccount = { anonymousId: '100', username: 'congdan@thixabinhan.vn', password: 'binhan-2026' };

export const newsGroups = { video: '700012', thoisu: '700013', covid: '700014' };

/** Holds the points of the map of health services; it is no feed. */
export const mapGroupId = '700015';

/** In front of the town hall. */
export const devicePosition = { latitude: 10.981978, longitude: 106.662787 };

/**
 * Where the town's web apps live. Browsers keep a framed page's cookies only if it shares a domain with the client, as
 * app.town.localhost does with client.town.localhost.
 */
export const neighbourOf = (host: string) => host.replace(/^localhost(?=:|$)/, 'client.town.localhost').replace(/^client\./, 'app.');

export const town: CitizenEditionRecord = {
  companyId: '500000000001',
  meId: anonymousAccount.anonymousId,
  TINH: 'THỊ XÃ BÌNH AN',
  appHomeId: '600001',
  groupIdKhanCap: '700001',
  groupIdThongBaoChinhQuyen: '700002',
  groupIdGopY: '700003',
  groupIdGopYApp: '700011',
  lon: 106.66,
  lat: 10.98,
  positionMap: { latitude: 10.98, longitude: 106.66, latitudeDelta: 0.0822, longitudeDelta: 0.0421 },
  consultants: {
    domestic: [
      { name: 'Trung tâm Y tế Bình An', number: '02743555116' },
      { name: 'Trạm Y tế phường Hòa Phú', number: '02743555117' },
      { name: 'Trạm Y tế phường Phú Lộc', number: '02743555118' },
      { name: 'Tư vấn tâm lý miễn phí', number: '02743555119' },
    ],
    foreign: [
      { name: 'Hỗ trợ người Bình An ở nước ngoài', number: '+842743555120' },
      { name: 'Bác sĩ trực tuyến', number: '+842743555121' },
    ],
  },
  accDefault: anonymousAccount.username,
  passDefault: anonymousAccount.password,
};
