import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import type { ActionCondition, RootState } from '../../../base/types';
import { appHomeId } from '../../../settings/editions';
import { homeUiAction } from '../../actions';
import { hasHomeEntriesSelector } from '../../selectors';
import { ContentUnavailable } from '../ContentUnavailable';
import { NotOpened } from '../NotOpened';
import { useOpened } from '../useOpened';

/** So many come at once, and so far back is an article looked for. */
const [PAGE, REACH] = [50, 500];

/**
 * Stands in the place of an article that a link led to. The news service gives no single one, so its list is read on
 * until the article is there, or known to be gone.
 */
export function MissingNews() {
  const read = useSelector((state: RootState) => hasHomeEntriesSelector.getItemIds(state, appHomeId).size);
  return read < REACH ? <OlderNews key={read} /> : <ContentUnavailable />;
}

function OlderNews() {
  const [asking, ask] = useOpened(useCallback((condition: ActionCondition) => {
    const intent = homeUiAction.getListEntry(appHomeId, 'OLDER', undefined, undefined, { limit: PAGE });
    return { ...intent, condition: { ...intent.condition, ...condition } };
  }, []));
  return <NotOpened asking={asking} onRetry={ask} />;
}
