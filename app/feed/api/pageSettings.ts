import { DOMAIN_URL } from '../../base/configServer';
import { RestResource } from '../../base/resources';
import type { Id } from '../../base/types';

/** What a page lets others do, or whom new entries are for. */
type Kind = 'config_mypage' | 'config_status';

/** What there is to choose from, and what a user has chosen. */
export const pageSettingsOf = (kind: Kind) => {
  const template = new RestResource(`${DOMAIN_URL}/application/{meId}/config_mypage?type=${kind}`);
  const chosen = new RestResource(`${DOMAIN_URL}/{userId}/config_mypage/{appId}?type=${kind}`);
  return {
    getTemplate: (_appId: number, meId: Id) => template.get({ meId }),
    get: (userId: Id, appId: number) => chosen.get({ userId, appId }),
    put: (data: unknown, userId: Id, appId: number, headers?: Record<string, string>) => chosen.put({ userId, appId }, data, headers),
  };
};
