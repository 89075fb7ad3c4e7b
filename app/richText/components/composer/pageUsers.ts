import type { RootState } from '../../../base/types';
import { usersSelector } from '../../../organisation/selectors';
import type { PageUser, PageUsers } from '../../editorPage';

const FIELDS = ['id', 'account', 'fullName', 'avatar'] as const;

/** Whom the state knows. The page gets no more of them than it shows. */
export const pageUsers = (state: RootState): PageUsers =>
  usersSelector.getAll(state).entrySeq().toArray().map(([id, user]) => {
    const data = user.get('data');
    return [id, { data: Object.fromEntries(FIELDS.map((field) => [field, data.get(field)])) as unknown as PageUser }];
  });

/** People come and go all the time; that is nothing to the page. */
export const areSameUsers = (one: PageUsers, other: PageUsers) =>
  one.length === other.length &&
  one.every(([id, { data }], index) => {
    const [otherId, { data: otherData }] = other[index]!;
    return id === otherId && FIELDS.every((field) => data[field] === otherData[field]);
  });
