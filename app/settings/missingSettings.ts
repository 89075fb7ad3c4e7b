import type { Deployment } from './types';

const REQUIRED: (keyof Deployment)[] = [
  'services', 'weather', 'translation', 'geocoderUrl', 'googleApiKeys', 'map', 'partnerSite', 'hotline', 'cookieDomain', 'ssoPage', 'locationId',
  'reportPoints', 'gis', 'mapGroupId', 'scheduleUrl', 'locations', 'appId', 'anonymousAccount', 'nameApp',
  'editions', 'citizenEditions', 'editionDefaults', 'pushSenderId', 'webPush', 'feed', 'areaCompanyId', 'directoryUrl',
  'defaultAvatarUrl', 'darkBackgroundUrl', 'fallbackUserId', 'neverSuggestedName',
  'textDetectionUrl', 'speechUrls', 'dashboards', 'newsGroups',
  'systemSenderId', 'feedLinkHost', 'collectionCoverUrl',
  'announcementAppId', 'leadershipAccounts',
];

/** Names every setting that a deployment leaves out or leaves empty, down to its last member. */
export function missingSettings(deployment: Partial<Deployment>): string[] {
  return [...new Set([...REQUIRED, ...Object.keys(deployment)])].flatMap((name) => gaps(name, deployment[name as keyof Deployment]));
}

function gaps(name: string, value: unknown): string[] {
  if (value === undefined || value === null || value === '') return [name];
  if (typeof value !== 'object') return [];
  return Object.entries(value).flatMap(([key, member]) => gaps(`${name}.${key}`, member));
}
