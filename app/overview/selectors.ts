import type { OrderedSet } from 'immutable';
import type { Id, PersistentMap, RootState } from '../base/types';
import { appChildSelectors, appSelectors, usersSelector } from '../organisation/selectors';
import { getCompanyId, getTokenSSO, getTokenTolm } from '../session/selectors';
import type { UserData } from './convertURI';

interface Published {
  apps: PersistentMap;
  ids: OrderedSet<Id>;
}
/** By list: several are on screen at once, one over the other. */
const published = new WeakMap<OrderedSet<Id>, Published>();

function publishedOf(list: OrderedSet<Id>, apps: PersistentMap): OrderedSet<Id> {
  const known = published.get(list);
  if (known?.apps === apps) return known.ids;
  const ids = list.filter((id) => apps.getIn([id, 'data', 'publish']) === true);
  published.set(list, { apps, ids });
  return ids;
}

export const appLinkSelectors = {
  /** The apps below a node of the owner's tree that are open to everybody; "-1" is its top. */
  getAppItemIds: (state: RootState, ownerId: Id, parentId: Id) =>
    publishedOf(appChildSelectors.getItemIds(state, ownerId, parentId), appSelectors.getAll(state)),
  getData: (state: RootState, userId: Id | undefined): UserData => ({
    companyId: getCompanyId(state),
    tokenTolm: getTokenTolm(state),
    tokenSSO: getTokenSSO(state),
    email: usersSelector.getField(state, userId ?? '', 'email') as string | undefined,
    account: usersSelector.getField(state, userId ?? '', 'account') as string | undefined,
  }),
};
