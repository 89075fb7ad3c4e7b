import type { Entity, Store } from './store';

const READING = [
  'group.get',
  'group.get.entries',
  'group.get.tags',
  'entry.get',
  'entry.follow',
  'entry.unfollow',
  'entry.like',
  'entry.add.comment',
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
  'group.config',
  'group.get.users',
  'group.add.user',
  'group.delete.entry',
  'group.pin.entry',
  'group.unpin.entry',
  'group.add.tag',
  'group.update.tag',
  'group.delete.tag',
  'entry.disable.comment',
  'entry.enable.comment',
  'entry.delete.comment',
  'entry.update.comment',
];

/** Officials are those who sit in a department. */
export const isOfficial = (store: Store, personId: string) => store.list('HasUserDepartment', personId).length > 0;

export function mayPost(store: Store, personId: string, groupId: string): boolean {
  return isOfficial(store, personId) || store.get('Group', groupId)?.openToCitizens === true;
}

/** People change what is theirs; officials also look after everything that is public. */
export function mayChange(store: Store, personId: string, kind: string, { data }: Entity): boolean {
  if (kind === 'User') return data.id === personId;
  if (kind === 'Notify') return store.list('HasNotify', personId).some(({ id }) => id === data.id);
  return data.userId === personId || isOfficial(store, personId);
}

export function groupPermissions(store: Store, personId: string, groupId: string): string[] {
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
