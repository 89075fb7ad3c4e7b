import { settings, type CitizenEditionRecord, type EditionRecord } from '.';

export const editionTable = settings.editions;
export const config = settings.citizenEditions;

/** The edition that this build serves; behaviour that differs by edition compares it. */
export const nameApp: string = settings.nameApp;
/** The edition for the organisation's own staff. */
export const INTERNAL_EDITION = 'ruzerozid';
/** The edition for the people's council, whose members have a profile. */
export const COUNCIL_EDITION = 'keltoni';
export const LEADERS_EDITION = 'zovezozovizido';

const edition = rowOf<EditionRecord>(editionTable);
const citizenEdition = rowOf<CitizenEditionRecord>(config);
const { editionDefaults } = settings;

export const DEEPLINK = edition.linking;
export const PORT_MQTT = edition.mqtt.port;
export const PROTOCOL = edition.mqtt.protocol;
export const HOST = edition.host ?? editionDefaults.host;
export const SSL = edition.ssl ?? true;
export const ICON_LAUNCH = edition.launch;
export const themeConfig = edition.theme;
export const URL_SSO = edition.sso;
export const donvi = edition.donvi ?? editionDefaults.donvi;
export const tagId = edition.tagId ?? editionDefaults.tagId;
export const iconApp = edition.iconApp ?? editionDefaults.iconApp;

export const {
  companyId,
  meId,
  TINH,
  TINH1,
  appHomeId,
  groupIdGopY,
  groupIdGopYApp,
  groupIdThongBaoChinhQuyen,
  groupIdKhanCap,
  lon,
  lat,
  positionMap,
  consultants,
  accDefault,
  passDefault,
  diendanId,
} = citizenEdition;

function rowOf<Row>(table: Record<string, Row>): Row {
  const row = table[nameApp];
  if (!row) throw new Error(`Settings missing: edition ${nameApp}`);
  return row;
}
