/** Everything that differs from one deployment to the next. One module in `deployments/` fills it. */
export interface Deployment {
  services: {
    main: ServiceAddress;
    messenger: ServiceAddress;
    upload: ServiceAddress;
    chatbot: ServiceAddress;
    /** The client takes only the broker's domain from here: the port belongs to the edition. */
    mqtt: ServiceAddress & { scheme: 'ws' | 'wss' };
    homeNews: ServiceAddress;
    citizenFeedback: ServiceAddress;
    /** Services of others; a refused request there says nothing about our own sign-in. */
    outside: ServiceAddress;
  };
  /** Finds the text in a photo. */
  textDetectionUrl: string;
  /** Read texts aloud; each company chooses one of them by these names. */
  speechUrls: Record<'google' | 'drux', string>;
  /** Pages that the statistics service publishes. */
  dashboards: Record<'summary' | 'detail' | 'national' | 'world', string>;
  /** The weather service, with a key for each of its two requests. */
  weather: { url: string; currentKey: string; dailyKey: string };
  /** Translates between languages. */
  translation: { url: string; key: string };
  /** Where citizens' reports are kept for the map, by SOAP. */
  reportPoints: { url: string; namespace: string; partnerGUID: string };
  /** Stands in for that service in an edition which has none. */
  feedbackPointSample?: { ids: string[]; records: Record<string, Record<string, { data: object }>> };
  /** Pharmacies, clinics and the like, by place and by name. */
  gis: { pointsUrl: string; searchUrl: string };
  /** The group whose entries stand for the points of the map; it is no feed. */
  mapGroupId: string;
  /** What the maps of other groups are called, by group. */
  mapTitles?: Record<string, string>;
  /** The meetings of a day. */
  scheduleUrl: string;
  /** Turns a position into an address. */
  geocoderUrl: string;
  /** One key of 39 characters for each use of the cloud services. */
  googleApiKeys: Record<'TEXT_TO_SPEECH' | 'DETECT_TEXT_IMAGE' | 'MAP', string>;
  map: MapGround & { attribution: string };
  /** Where every device counts as being, for a town that nobody who tries the client is in. */
  devicePosition?: { latitude: number; longitude: number };
  /** The one site within which the back key of a web app's screen goes back page by page. */
  partnerSite: string;
  /** By edition: the menu lists and tiles of its leaders' dashboard. */
  dashboardMenus?: Record<string, DashboardMenuTable>;
  /** Whom citizens call about anything. */
  hotline: string;
  /** Cookie domain of the organisation's services, with its leading dot. */
  cookieDomain: string;
  /** The single-sign-on page of the sign-in configuration. */
  ssoPage: string;
  locationId: string;
  /** By location: how the name of the company ends that sign-in picks by default. */
  locations: Record<string, { COMPANY_NAME_DEFAULT: string }>;
  /** Names this client to the main service; 32 letters and digits. */
  appId: string;
  anonymousAccount: { anonymousId: string; username: string; password: string };
  nameApp: string;
  editions: Record<string, EditionRecord>;
  citizenEditions: Record<string, CitizenEditionRecord>;
  /** What an edition row falls back to. */
  editionDefaults: { host: string; donvi: string; tagId: string; iconApp: PictureName };
  /** Id of the push project, 12 digits. */
  pushSenderId: string;
  /** Where the main service sends what it pushes, and how it encrypts that; the same for every device. */
  webPush: { endPoint: string; pubKey: string; auth: string };
  /** The feed that the deployment fills itself, for everybody. */
  feed: { appId: string; companyId: string; listId: string };
  /** The groups whose entries are news, by kind. */
  newsGroups: Record<'video' | 'thoisu' | 'covid', string>;
  /** The one company whose members follow areas. */
  areaCompanyId: string;
  /** Writes notices that only the server's own records need; nobody is shown them. */
  systemSenderId: string;
  /** Web host of the links that people copy from personal pages. */
  feedLinkHost: string;
  /** Cover of collections that have none of their own. */
  collectionCoverUrl: string;
  /** The main service's number for the app of groups and announcements; 15 digits. */
  announcementAppId: string;
  /** The accounts of the leadership by role: chairmen, their deputies, officers, heads of departments. */
  leadershipAccounts: Record<'ct' | 'pct' | 'cv' | 'lds', string[]>;
  /** Staff directory that has a picture for each account of the internal edition. */
  directoryUrl: string;
  defaultAvatarUrl: string;
  darkBackgroundUrl: string;
  /** Full name of the one account of the organisation that nobody is to be offered to talk to. */
  neverSuggestedName: string;
  /** Stands in for the signed-in user on the home screen until one is known. */
  fallbackUserId: string;
}

/** Lists of item ids by name, and the items themselves under `app`. */
export type DashboardMenuTable = { app: Record<string, { data: DashboardMenuItem }> }
  & Record<string, string[] | Record<string, { data: DashboardMenuItem }>>;

export interface DashboardMenuItem {
  id: string;
  name: string;
  /** The name on two lines. */
  nameFix?: string;
  key: string;
  /** A web page, a sub-menu, a screen, another app, voice search, reading aloud. */
  type: '0' | '1' | '2' | '3' | '4' | '5';
  screen?: string;
  link?: string;
  data?: string;
  image?: string;
  level?: string;
}

/** What maps draw: a provider's pictures, at addresses with {z}, {x} and {y}, or a plan of one's own, in GeoJSON. */
export type MapGround =
  | { tiles: string; darkTiles?: string; plan?: undefined }
  | { plan: string; tiles?: undefined; darkTiles?: undefined };

export interface ServiceAddress {
  domain: string;
  port: string | number;
  ssl: boolean;
}

/** Names a picture that ships with the client, see `contants/styles/pictures`. */
export type PictureName = 'appIcon' | 'title' | 'banner';

export interface EditionRecord {
  mqtt: { port: string; protocol?: string };
  /** Scheme of the edition's deep links, without "://". */
  linking: string;
  host?: string;
  sso: string;
  launch: string;
  ssl?: boolean;
  theme?: string;
  tagId?: string;
  donvi?: string;
  iconApp?: PictureName;
  titleApp?: PictureName;
  bannerApp?: PictureName;
}

export interface CitizenEditionRecord {
  companyId: string;
  meId: string;
  TINH: string;
  TINH1?: string;
  appHomeId: string;
  groupIdKhanCap: string;
  groupIdThongBaoChinhQuyen: string;
  groupIdGopY: string;
  /** Takes what people think of the app itself. */
  groupIdGopYApp: string;
  diendanId?: string;
  lon: number;
  lat: number;
  positionMap: { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number };
  /** Whom citizens can call for advice, at home and from abroad. */
  consultants: Record<'domestic' | 'foreign', { name: string; number: string }[]>;
  accDefault: string;
  passDefault: string;
}
