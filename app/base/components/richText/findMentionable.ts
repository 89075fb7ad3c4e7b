import type { Collection } from 'immutable';
import type { User } from '../../../organisation/types';
import { foldVietnamese } from '../../foldVietnamese';
import type { Id } from '../../types';

const SHOWN = 5;
/** Folding thousands of names at each letter would be felt. */
const foldedNames = new WeakMap<User, string>();

function foldNames(user: User) {
  let names = foldedNames.get(user);
  if (names === undefined) {
    names = ['fullName', 'account'].map((field) => foldVietnamese(String(user.getIn(['data', field]) ?? ''))).join('\n');
    foldedNames.set(user, names);
  }
  return names;
}

const accountOf = (user: User) => user.get('data').get('account') ?? '';

/** The first people, by account, whose name or account holds what was typed. */
export function findMentionable(users: Collection<Id, User>, key: string): User[] {
  const foldedKey = foldVietnamese(key);
  if (!foldedKey) return [];
  return users
    .valueSeq()
    .filter((user) => foldNames(user).includes(foldedKey))
    .sortBy((user) => accountOf(user).toLowerCase())
    .take(SHOWN)
    .toArray();
}
