import type { Deployment, ServiceAddress } from '../types';
import { anonymousAccount, devicePosition, mapGroupId, neighbourOf, newsGroups, town } from './town';

interface LocalService {
  main: string;
  outside: string;
  /** Which of the editions below the page is. */
  edition?: string;
}

/**
 * The local service tells the page that it serves, and the tests that start it, where it listens.
 * A phone on the same desk gets the address at build time.
 */
const { main, outside, edition = 'vaziv19' } = (globalThis as { localService?: LocalService }).localService ?? {
  main: process.env.EXPO_PUBLIC_LOCAL_SERVICE || 'localhost:4000',
  outside: process.env.EXPO_PUBLIC_LOCAL_OUTSIDE || 'localhost:4001',
};

const address = (host: string): ServiceAddress => {
  const [domain = '', port = ''] = host.split(':');
  return { domain, port, ssl: false };
};
const own = address(main);
const base = `http://${main}`;
const dashboard = (page: string) => `http://${outside}/dashboard/publish/${page}`;
const ssoPage = `${base}/Login.aspx?ReturnURL=${base}/start`;

const deployment: Deployment = {
  services: {
    main: own,
    messenger: own,
    upload: own,
    chatbot: own,
    mqtt: { ...own, scheme: 'ws' },
    homeNews: own,
    citizenFeedback: own,
    outside: address(outside),
  },
  weather: { url: `http://${outside}`, currentKey: '00000000000000000000000000000001', dailyKey: '00000000000000000000000000000002' },
  translation: { url: `http://${outside}`, key: 'local-service-translation-0000000000004' },
  reportPoints: {
    url: `http://${outside}/Service/PublicService.asmx`,
    namespace: 'http://reports.binhan.test/',
    partnerGUID: '5C0F7A1E-93B2-4D68-8E2B-6F1D0A9C4B75',
  },
  gis: { pointsUrl: `http://${outside}/webapi/gis/GetPoints`, searchUrl: `http://${outside}/webapi/gis/GetSearch` },
  mapGroupId,
  mapTitles: {
    700016: 'Bản đồ giao thông',
    700017: 'Bản đồ bệnh viện',
    700018: 'Bản đồ giáo dục',
    700019: 'Bản đồ du lịch',
    700020: 'Bản đồ mua sắm',
  },
  scheduleUrl: `http://${outside}`,
  geocoderUrl: `http://${outside}/maps/api/geocode/json`,
  googleApiKeys: {
    TEXT_TO_SPEECH: 'local-service-text-to-speech-0000000001',
    DETECT_TEXT_IMAGE: 'local-service-detect-text-image-0000002',
    MAP: 'local-service-map-000000000000000000003',
  },
  map: { plan: `http://${outside}/town-plan.json`, attribution: 'Bản đồ thị xã Bình An' },
  textDetectionUrl: `http://${outside}`,
  speechUrls: { google: `http://${outside}`, drux: `http://${outside}` },
  dashboards: {
    summary: dashboard('1'),
    detail: dashboard('2'),
    national: dashboard('3?fc=6b0c1f0e-5d0a-4c58-9a41-2f7d3e8b1c01'),
    world: dashboard('4?fc=6b0c1f0e-5d0a-4c58-9a41-2f7d3e8b1c02'),
  },
  devicePosition,
  partnerSite: `http://${neighbourOf(main)}`,
  hotline: '02743555022',
  cookieDomain: `.${own.domain}`,
  ssoPage,
  locationId: 'binhan',
  locations: { binhan: { COMPANY_NAME_DEFAULT: 'Bình An' } },
  appId: 'a4f1c9e27b3d4850b6e19c7f2d8a3b50',
  anonymousAccount,
  nameApp: edition,
  editions: {
    vaziv19: {
      mqtt: { port: String(own.port) },
      linking: 'ovu.vaziv19',
      host: main,
      ssl: false,
      sso: ssoPage,
      launch: 'icon_vaziv19',
      iconApp: 'appIcon',
      titleApp: 'title',
      bannerApp: 'banner',
    },
    ruzerozid: {
      mqtt: { port: String(own.port) },
      linking: 'ovu.ruzerozid',
      host: main,
      ssl: false,
      sso: ssoPage,
      launch: 'icon_ruzerozid',
    },
  },
  citizenEditions: { vaziv19: town, ruzerozid: town },
  editionDefaults: { host: main, donvi: 'Thị xã Bình An', tagId: '800000000000001', iconApp: 'appIcon' },
  pushSenderId: '100000000001',
  webPush: {
    endPoint: `http://${outside}/gcm/send/rT4kWq8ZcL2:XbN7vMh3Yp9Fd1Gs6Jk0Lw5Qe8Rt2Uy4Io7Pa3Sd6Fg9Hj1Kl5Zx8Cv2Bn4Mq7We0Rt3Yu6Ip9Oa2Sd5Fg8Hj0Kl3Zx6Cv9Bn1Mq4We7Rt0Yu3Ip6Oa9Sd2Fg5Hj8Kl1Zx4Cv7Bn0Mq3`,
    pubKey: 'BHt2Kw9Rm4Zq7Ls1Xv8Nc3Pd6Fg0Jy5Tb2Wh8Ue4Ra7Ym1Qk9Sn3Vx6Lc0Zp5Md2Gf8Hj4Tw7Eb1Ks9Nr3Uq65C=',
    auth: 'Lr8vQe3TyN5kHw1ZcX7mJb==',
  },
  feed: { appId: '1', companyId: '500000000001', listId: '8' },
  newsGroups,
  areaCompanyId: '500000000000099',
  systemSenderId: '999999999999999',
  feedLinkHost: main,
  collectionCoverUrl: `${base}/pictures/photos/1/1200x400.png?v=1`,
  announcementAppId: '700000000000001',
  leadershipAccounts: { ct: ['khoanm'], pct: ['hattt'], cv: [], lds: ['baolq'] },
  directoryUrl: `${base}/directory`,
  defaultAvatarUrl: `${base}/pictures/avatar.png`,
  darkBackgroundUrl: `${base}/pictures/background.png`,
  fallbackUserId: anonymousAccount.anonymousId,
  neverSuggestedName: 'Công dân Bình An',
};

export default deployment;
