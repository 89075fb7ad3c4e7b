import { objectSelectors } from '../../base/objectState';
import { isRecord } from '../../base/persistent';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { getCompanyId } from '../../session/selectors';
import { decodeRecord } from './json';

const KEYS = [
  'themeApp', 'background', 'avatar', 'textTabHeader', 'hasApp', 'hasImage', 'header', 'voiceConfig',
  'serviceTextToSpeech', 'entryInfo', 'callUrgentNumbers', 'callFeedbackNumbers', 'tincovid', 'tinthoisu', 'configMap',
  'TINH', 'tabOrder', 'location', 'chidaodieuhanh', 'groupIdKhanCap', 'groupIdGopY', 'domainURLCCS', 'textMessageEmpty',
  'banner', 'hasCalendar', 'promoCode', 'listPosition', 'locationMap', 'layoutSildeNewFeed', 'HasEntryTheme',
  'ttnbDepartment', 'ketnoi',
] as const;

/** What a company can set for its mobile app. */
export const COMPANY_CONFIG_KEYS = Object.fromEntries(KEYS.map((key) => [key, key])) as {
  [Key in (typeof KEYS)[number]]: Key;
};

type Config = Record<string, unknown>;
const NO_CONFIG: Config = {};

/** By company record: each text is decoded once, however often screens ask. */
const decoded = new WeakMap<PersistentMap, Config>();

function configOf(company: PersistentMap | undefined): Config {
  if (!company) return NO_CONFIG;
  let config = decoded.get(company);
  if (!config) {
    config = decodeRecord(company.getIn(['data', 'config'])) ?? NO_CONFIG;
    decoded.set(company, config);
  }
  return config;
}

const ofCompany = bindSelectors(objectSelectors, [stateKeys.companies]);

export const companySelectors = {
  ...ofCompany,
  _getCompanyConfig: (state: RootState, companyId: Id | undefined) => configOf(ofCompany.get(state, companyId)),
};

/** The mobile app's settings of the current company. */
export const companyConfigSelectors = {
  getConfig: (state: RootState, key: string) => companyConfigSelectors.getConfigs(state, [key]),
  getConfigs: (state: RootState, path: string[]): unknown => {
    const config = companySelectors._getCompanyConfig(state, getCompanyId(state));
    return path.reduce<unknown>((value, key) => (isRecord(value) ? value[key] : undefined), config.infoMobileApp);
  },
};
