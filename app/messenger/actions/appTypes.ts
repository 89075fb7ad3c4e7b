/** The client's applications, by the number that the organisation's other clients know them by. */
export const AppTypeValues = {
  STREAM: 0,
  GROUP: 1,
  MAIL: 2,
  MESSENGER: 3,
  NOTE: 4,
  TASK: 5,
  CALENDAR: 6,
  CONTACT: 7,
  OFFICE: 8,
  MANAGEMENT: 9,
  DIEU_HANH: 10,
  DASHBOARD: 11,
  SO_NGANH: 12,
  DIA_PHUONG: 13,
  KET_NOI: 14,
  Y_KIEN: 15,
  MXH: 16,
  TRO_LY_AO: 17,
  XL_VAN_BAN: 18,
  TIN_NHAN: 19,
  THONG_BAO: 20,
  NEWFEED: 21,
  GROUP_MOBILE: 22,
  NOTIFICATION: 24,
  LICH_CONG_TAC: 29,
  NHIEM_VU: 30,
  BAN_DO: 31,
  DANH_BA: 32,
  DOCUMENT: 33,
  OVERVIEW: 38,
  CDDH: 39,
};

/** The first that a path contains decides. */
const APP_OF_PATH: [string, keyof typeof AppTypeValues][] = [
  ['/annc', 'GROUP'],
  ['/email', 'MAIL'],
  ['/messenger', 'MESSENGER'],
  ['/note', 'NOTE'],
  ['/task', 'TASK'],
  ['/calendar', 'CALENDAR'],
  ['/contact', 'CONTACT'],
  ['/vemblor', 'OFFICE'],
  ['/management', 'MANAGEMENT'],
  ['/citizen', 'Y_KIEN'],
  ['/dashboard', 'DASHBOARD'],
  ['/songanh', 'SO_NGANH'],
  ['/diaphuong', 'DIA_PHUONG'],
  ['/ketnoi', 'KET_NOI'],
  ['/trolyao', 'TRO_LY_AO'],
  ['/dieuhanh', 'DIEU_HANH'],
  ['/thongbao', 'THONG_BAO'],
  ['/vanban', 'XL_VAN_BAN'],
  ['/lichcongtac', 'LICH_CONG_TAC'],
  ['/nhiemvu', 'NHIEM_VU'],
  ['/danhba', 'DANH_BA'],
  ['/bando', 'BAN_DO'],
  ['/document', 'DOCUMENT'],
  ['/direct', 'CDDH'],
  ['/overview', 'OVERVIEW'],
];

/** The application that a page belongs to; a phone has no page address. */
export function getAppType(location: { pathname?: string } | undefined = globalThis.location): number {
  const path = location?.pathname ?? '';
  const found = APP_OF_PATH.find(([fragment]) => path.includes(fragment));
  return AppTypeValues[found?.[1] ?? 'STREAM'];
}
