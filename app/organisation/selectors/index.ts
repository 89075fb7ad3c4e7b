export { getAvatarUrl } from './avatarUrl';
export { COMPANY_CONFIG_KEYS, companyConfigSelectors, companySelectors } from './companyConfig';
export { checkJson } from './json';
export { tagIdsSelector } from './tags';
