import type { Entity, Store } from './store';

const READING = [
  'group.get',
  'group.get.entries',
  'group.get.tags',
  'group.get.pinned.entries',
  'entry.get',
  'entry.follow',
  'entry.unfollow',
  'entry.like',
  'entry.add.comment',
  'group.save.entry',
  'group.hide.entry',
];
const OWNING = [
  'owner.entry.update',
  'owner.entry.delete',
  'owner.entry.config',
  'owner.entry.disable.comment',
  'owner.entry.enable.comment',
];
const POSTING = ['group.add.entry', 'group.auto.approval.entry'];
const RUNNING = [
  'group.update',
  'group.update.parent',
  'group.config',
  'group.get.users',
  'group.add.user',
  'group.delete.user',
  'group.delete.entry',
  'group.pin.entry',
  'group.unpin.entry',
  'group.add.tag',
  'group.update.tag',
  'group.delete.tag',
  'entry.update',
  'entry.disable.comment',
  'entry.enable.comment',
  'entry.delete.comment',
  'entry.update.comment',
];

/** Officials are those who sit in a department. */
export const isOfficial = (store: Store, personId: string) =>
  store.ownersOf('HasUser', personId).some(({ id }) => store.get('Department', id));

export function mayPost(store: Store, personId: string, groupId: string): boolean {
  return isOfficial(store, personId) || store.get('Group', groupId)?.openToCitizens === true;
}

/** People change what is theirs, and what stands on their page; officials also look after everything that is public. */
export function mayChange(store: Store, personId: string, kind: string, { data, parentId }: Entity): boolean {
  const id = String(data.id);
  if (kind === 'Notify') return holds(store, 'HasNotify', personId, id);
  if (kind === 'Collection') return mayCollect(store, personId, id);
  return [id, data.userId, parentId].includes(personId) || isOfficial(store, personId);
}

/** Into whose collections somebody saves: their own, and those that they distribute. */
export function mayCollect(store: Store, personId: string, collectionId: string): boolean {
  if (collectionId === personId) return true;
  const { data } = store.list('HasCollection', personId).find(({ id }) => id === collectionId) ?? {};
  return /owner|distributor/.test(String(data?.roles));
}

/** Whether somebody gets to see this: a group, an entry, a comment, or anything that nobody guards. */
export function mayRead(store: Store, personId: string, id: string): boolean {
  const group = store.get('Group', id);
  if (group) return group.membersOnly !== true || holds(store, 'HasUser', id, personId);
  const entry = store.get('Entry', id);
  const parentId = (entry ?? store.get('Comment', id))?.parentId;
  if (parentId !== undefined && !mayRead(store, personId, String(parentId))) return false;
  return !entry || entry.data.userId === personId || isAddressed(store, personId, entry);
}

/** An entry's settings: its audience, and whether it takes comments. */
export const settingsOf = ({ config }: Entity): Record<string, unknown> => (config ? JSON.parse(String(config)) : {});

function isAddressed(store: Store, personId: string, entry: Entity): boolean {
  const pageId = String(entry.parentId);
  if (holds(store, 'HasUnapprovalStatus', pageId, String(entry.data.id))) return pageId === personId;
  const { id, idShare, idUnShare } = settingsOf(entry);
  const names = (list: unknown) => Array.isArray(list) && list.includes(personId);
  // Friends are the people whom the author follows.
  const isFriend = () => holds(store, 'FollowUser', String(entry.data.userId), personId);
  switch (id) {
    case 'audience.onlyme':
      return false;
    case 'audience.friend':
    case 'audience.closefriend':
      return isFriend();
    case 'audience.friendexcept':
      return isFriend() && !names(idUnShare);
    case 'audience.specificfriend':
    case 'audience.custom':
      return names(idShare) && !names(idUnShare);
    default:
      return true;
  }
}

const holds = (store: Store, kind: string, owner: string, id: string) =>
  store.list(kind, owner).some((edge) => edge.id === id);

export function groupPermissions(store: Store, personId: string, groupId: string): string[] {
  if (!mayRead(store, personId, groupId)) return ['group.get'];
  return [
    ...READING,
    ...(mayPost(store, personId, groupId) ? POSTING : []),
    ...(isOfficial(store, personId) ? RUNNING : []),
  ];
}

export function entryPermissions(store: Store, personId: string, entry: Entity | undefined): string[] {
  return [
    ...READING,
    ...(entry?.data.userId === personId ? OWNING : []),
    ...(isOfficial(store, personId) ? RUNNING : []),
  ];
}
