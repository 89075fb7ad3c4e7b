import { useDispatch, useStore } from 'react-redux';
import type { Action } from 'redux';
import { convert } from '../../../base/persistent';
import type { Id, RootState } from '../../../base/types';
import { getMeId } from '../../../session/selectors';
import { audienceUi, type AudienceChange } from '../../actions';
import { FEED_APP } from '../../audienceTypes';
import { entrySelector } from '../../selectors';

/** Asks for another audience of an entry; people that aren't named stay as they are. */
export function useAudienceChange(entryId: Id) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState, Action>();
  return (id: string, people: { idShare?: Id[]; idUnShare?: Id[] } = {}) => {
    const settings = entrySelector.getSettings(getState(), entryId);
    const audience = { id, idShare: settings.get('idShare'), idUnShare: settings.get('idUnShare'), ...people };
    dispatch(audienceUi.updateConfig(convert({ config_status: audience }) as AudienceChange['data'], entryId, getMeId(getState()), FEED_APP));
  };
}
