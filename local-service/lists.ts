import {
  besideApps,
  besideComments,
  besideDepartments,
  besideEntries,
  besideGroups,
  type Companions,
} from './companions';
import type { Scored } from './paging';
import type { Store } from './store';

export interface List {
  /** Kind of the list, and of what is in it. */
  edge: string;
  object: string;
  beside?: Companions;
  /** Items on a page when the client doesn't say. */
  limit?: number;
  /** The name of the list in the answer, where it isn't the owner's. */
  answerAs?: string;
  /** Only its owner reads it. */
  isPrivate?: boolean;
  /** Everyone has the same one, whoever's it is asked for. */
  isShared?: boolean;
  /** Who adds to it: officials when absent. */
  open?: 'all' | 'owner' | 'group' | 'nobody';
  keep?: (item: Scored, asked: { store: Store; me: string; query: Record<string, string> }) => boolean;
}

export const SHARED = 'everyone';

const entries: List = {
  edge: 'HasEntry',
  object: 'Entry',
  beside: besideEntries,
  open: 'group',
  keep({ id }, { store, me, query: { state, tagIds } }) {
    const entry = store.get('Entry', id);
    if (store.list('Hidden', me).some((hidden) => hidden.id === id)) return false;
    if (tagIds && !tagIds.split(',').some((tag) => (entry?.data.tagIds as string[] | undefined)?.includes(tag)))
      return false;
    return !state || String(entry?.data.extend).includes(`"state":${state}`);
  },
};

/** Served at /{owner}/{name}. */
export const lists: Record<string, List> = {
  companies: { edge: 'HasCompany', object: 'Company' },
  users: { edge: 'HasUser', object: 'User', limit: 100 },
  members: {
    edge: 'HasUser',
    object: 'User',
    keep: ({ data }, { query: { role } }) => !role || String(data?.roles).includes(`user.type.${role}`),
  },
  lockedUsers: { edge: 'HasUserLock', object: 'User' },
  departments: { edge: 'HasDepartment', object: 'Department', limit: 100 },
  department: { edge: 'HasUserDepartment', object: 'Department', beside: besideDepartments },
  groups: { edge: 'HasGroup', object: 'Group', beside: besideGroups, limit: 100 },
  groups_public: { edge: 'HasGroup', object: 'Group', beside: besideGroups, limit: 100 },
  apps: { edge: 'HasApps', object: 'App', beside: besideApps, limit: 100, isShared: true },
  entries,
  feeds: { ...entries, edge: 'InFeed', open: 'owner' },
  mypage: { ...entries, open: 'owner' },
  userEntry: entries,
  comments: { edge: 'HasComment', object: 'Comment', beside: besideComments, open: 'all' },
  pinEntry: { edge: 'HasPin', object: 'Entry' },
  seens: { edge: 'HasSeen', object: 'User', open: 'nobody' },
  tags: { edge: 'HasTag', object: 'Tag', limit: 100, answerAs: '-1' },
  notifies: { edge: 'HasNotify', object: 'Notify', isPrivate: true },
  homeEntries: { edge: 'HasHomeEntries', object: 'HomeEntry' },
  homeCategories: { edge: 'HasHomeCategories', object: 'HomeCategory' },
  collections: { edge: 'HasCollection', object: 'Collection', isPrivate: true, open: 'owner' },
  saves: { edge: 'HasSaves', object: 'Entry' },
  followers: { edge: 'FollowUser', object: 'User', open: 'nobody' },
  follow_area: { edge: 'HasArea', object: 'Area' },
  cover: { edge: 'HasCover', object: 'Attachment', open: 'owner' },
};
