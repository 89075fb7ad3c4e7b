import { useSelector } from 'react-redux';
import type { RootState } from '../../base/types';
import { companyConfigSelectors } from '../../organisation/selectors';

/** Companies can do without reactions. */
export const useOffersReactions = () =>
  useSelector((state: RootState) => companyConfigSelectors.getConfigs(state, ['entryInfo', 'reactionInfo']) !== false);
