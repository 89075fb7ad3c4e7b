import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Persistent, PersistentMap } from '../../base/types';
import type { AudienceConfig } from '../audienceTypes';

export const audienceTemplateSelector = bindSelectors(
  { ...listSliceSelectors, getAudience: (templates: PersistentMap) => templates },
  [stateKeys.HasAudience],
);

/** Whom the user's new entries are for. */
export const audienceSelector = bindSelectors(
  {
    ...objectSelectors,
    getAudience: (config: PersistentMap) => config.get('config_status') as Persistent<AudienceConfig> | undefined,
  },
  [stateKeys.Audience],
);
