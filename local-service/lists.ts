import {
  besideApps,
  besideComments,
  besideDepartment,
  besideDepartments,
  besideEntries,
  besideGroups,
  besideSaves,
  besideTags,
  type Companions,
} from './companions';
import { byScore, type Scored } from './paging';
import { mayRead } from './rights';
import { appsOf } from './sample/apps';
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
  /** Only its owner reads it, or whoever was given the collection. */
  isPrivate?: boolean;
  /** Who adds to it: officials when absent. */
  open?: 'all' | 'owner' | 'group' | 'nobody';
  /** Where nobody keeps the list, because it follows from others. */
  items?: (store: Store, owner: string, companyId: string) => Scored[];
  keep?: (item: Scored, asked: { store: Store; me: string; query: Record<string, string> }) => boolean;
}

const entries: List = {
  edge: 'HasEntry',
  object: 'Entry',
  beside: besideEntries,
  open: 'group',
  keep({ id }, { store, me, query: { state, tagIds } }) {
    if (tagIds && !store.list('HasTag', id).some((tag) => tagIds.split(',').includes(tag.id))) return false;
    if (state && !String(store.get('Entry', id)?.data.extend).includes(`"state":${state}`)) return false;
    return !store.list('Hidden', me).some((hidden) => hidden.id === id) && mayRead(store, me, id);
  },
};

/** What was posted in a person's groups and on the pages of those whom they follow. */
function feedOf(store: Store, personId: string): Scored[] {
  const sources = [...store.list('HasGroup', personId), ...store.list('FollowUser', personId), { id: personId }];
  return sources
    .flatMap((source) => store.list('HasEntry', source.id).map((item) => ({ ...item, data: { groupId: source.id } })))
    .sort(byScore);
}

const writtenBy = (store: Store, personId: string): Scored[] =>
  store
    .all('Entry')
    .filter(({ data }) => data.userId === personId)
    .map(({ data }) => ({ id: String(data.id), score: Number(data.createdTime) }))
    .sort(byScore);

/** News is published for one company, and others find nothing. */
export const newsKey = (companyId: string, ownerId: string) => `${companyId} ${ownerId}`;
const newsOf = (edge: string) => (store: Store, owner: string, companyId: string) =>
  store.list(edge, newsKey(companyId, owner));

/** Served at /{owner}/{name}. */
export const lists: Record<string, List> = {
  companies: { edge: 'HasCompany', object: 'Company' },
  users: { edge: 'HasUser', object: 'User', limit: 100 },
  members: {
    edge: 'HasUser',
    object: 'User',
    open: 'nobody',
    keep: ({ data }, { query: { role } }) => !role || String(data?.roles).includes(`user.type.${role}`),
  },
  lockedUsers: { edge: 'HasUserLock', object: 'User' },
  departments: { edge: 'HasDepartment', object: 'Department', beside: besideDepartments, limit: 100 },
  department: {
    edge: 'HasUserDepartment',
    object: 'Department',
    beside: besideDepartment,
    open: 'nobody',
    items: (store, owner) => store.ownersOf('HasUser', owner).filter(({ id }) => store.get('Department', id)),
  },
  groups: { edge: 'HasGroup', object: 'Group', beside: besideGroups, limit: 100 },
  groups_public: { edge: 'HasGroup', object: 'Group', beside: besideGroups, limit: 100, open: 'nobody' },
  apps: { edge: 'HasApps', object: 'App', beside: besideApps, limit: 100, items: appsOf },
  entries,
  feeds: { ...entries, edge: 'InFeed', open: 'nobody', items: feedOf },
  userEntry: { ...entries, open: 'nobody', items: writtenBy },
  comments: { edge: 'HasComment', object: 'Comment', beside: besideComments, open: 'all' },
  pinEntry: { edge: 'HasPin', object: 'Entry' },
  seens: { edge: 'HasSeen', object: 'User', open: 'nobody' },
  tags: { edge: 'HasTag', object: 'Tag', beside: besideTags, limit: 100, answerAs: '-1' },
  notifies: { edge: 'HasNotify', object: 'Notify', isPrivate: true, open: 'nobody' },
  homeEntries: { edge: 'HasHomeEntries', object: 'HomeEntry', open: 'nobody', items: newsOf('HasHomeEntries') },
  homeCategories: {
    edge: 'HasHomeCategories',
    object: 'HomeCategory',
    open: 'nobody',
    items: newsOf('HasHomeCategories'),
  },
  collections: { edge: 'HasCollection', object: 'Collection', isPrivate: true, open: 'owner' },
  saves: { edge: 'HasSaves', object: 'Entry', beside: besideSaves, isPrivate: true, open: 'nobody' },
  follow_area: { edge: 'HasArea', object: 'Area' },
  cover: { edge: 'HasCover', object: 'Attachment', open: 'nobody' },
};

/** Personal pages: their entries, and those of others that wait for the owner's approval. */
export const page: List = { ...entries, open: 'all' };
export const waiting: List = { ...page, edge: 'HasUnapprovalStatus' };
