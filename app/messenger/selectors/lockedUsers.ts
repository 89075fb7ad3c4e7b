import { OrderedSet } from 'immutable';
import { foldVietnamese } from '../../base/foldVietnamese';
import { memoizeLast } from '../../base/memoizeLast';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { groupMemberSelectors, userDepartmentIdsSelector, userLockSelectors, usersSelector } from '../../organisation/selectors';
import { getCompanyId, getSearchKeyUser } from '../../session/selectors';
import { getMeId } from '../../session/selectors/me';
import { getUserIdsByRecent } from './userSearch';

const LIMIT = 15;
/** So many of a kind are looked at for those that come first by account. */
const CHOICE = 20;

type Ids = OrderedSet<Id>;

const search = memoizeLast((candidates: Ids, users: PersistentMap, recent: Ids, colleagues: Ids, text: string): Ids => {
  const textOf = (id: Id, field: string) => (users.getIn([id, 'data', field]) as string | undefined) ?? '';
  const accountOf = (id: Id) => textOf(id, 'account');
  const byAccount = (ids: Ids) => ids.sortBy((id) => accountOf(id).toLowerCase());
  const online = users.filter((user: PersistentMap) => user.getIn(['data', 'online']) === true).keySeq().toOrderedSet();

  function add(found: Ids, more: Ids): Ids {
    if (found.size + more.size < LIMIT) return found.union(byAccount(more));
    const choice = more.take(Math.max(0, CHOICE - found.size));
    return found.union(byAccount(choice).take(Math.max(0, LIMIT - found.size)));
  }

  /** Whoever is called just that, then whom the user talks with, works with, or could reach now. */
  function rank(matches: Ids): Ids {
    const isExact = (id: Id) => accountOf(id).toLowerCase() === text.toLowerCase();
    let found = add(matches.filter(isExact), recent.intersect(matches));
    for (const known of [colleagues, online]) {
      if (found.size >= LIMIT) return found;
      found = add(found, known.intersect(matches).subtract(found));
    }
    return found.union(byAccount(matches.subtract(found).take(Math.max(0, LIMIT - found.size))));
  }

  const fits = (name: string) => name !== '' && foldVietnamese(name).includes(text);
  const startsAlike = (id: Id) => accountOf(id).charAt(0).toLowerCase() === text.charAt(0).toLowerCase();
  const known = candidates.filter((id) => users.has(id));
  const byTheirAccount = text ? known.filter((id) => fits(accountOf(id)) && startsAlike(id)) : OrderedSet<Id>();
  const byTheirName = known.filter((id) => fits(textOf(id, 'fullName')));
  const isAssistant = (id: Id) => accountOf(id).includes('.tl');
  return OrderedSet(
    [byTheirAccount, byTheirName].flatMap((matches) => [
      ...rank(matches.filterNot(isAssistant)),
      ...rank(matches.filter(isAssistant)),
    ]),
  );
});

const joinColleagues = memoizeLast((departmentIds: Ids, members: PersistentMap): Ids =>
  departmentIds.reverse().toList().flatMap((id) => members.getIn([id, 'itemIds'], OrderedSet()) as Ids).toOrderedSet(),
);

/** The company's locked users who fit what was typed into the member search, the likeliest first. */
export const newSearchUserIds = (state: RootState) =>
  search(
    userLockSelectors.getItemIds(state, getCompanyId(state)),
    usersSelector.getAll(state),
    getUserIdsByRecent(state),
    joinColleagues(userDepartmentIdsSelector.getItemIds(state, getMeId(state)), groupMemberSelectors.getSelf(state)),
    getSearchKeyUser(state) ?? '',
  );
