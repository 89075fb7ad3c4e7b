import { groupPermissions } from './rights';
import type { Store } from './store';

export type Role = 'admin' | 'moderator' | 'member' | 'guest';

interface Membership {
  role: Role;
  /** The places of the group among the person's, and of the person among its members. */
  groupScore?: number;
  memberScore?: number;
  /** 1 tells them of every new entry. */
  follow?: number;
  unread?: number;
}

/** Puts somebody into a group. Guests see that there is the group, but don't belong to it. */
export function join(store: Store, groupId: string, personId: string, membership: Membership): void {
  const { role, groupScore = store.newTime(), memberScore = store.newTime(), follow = 1, unread = 0 } = membership;
  const roles = [`user.type.${role}`];
  if (role !== 'guest') store.link('HasUser', groupId, { id: personId, score: memberScore, data: { roles } });
  const order = store.list('HasGroup', personId).length;
  const permissions = groupPermissions(store, personId, groupId);
  const data = { roles, permissions, unread, expanded: true, follow, order, notifyType: 0 };
  store.link('HasGroup', personId, { id: groupId, score: groupScore, data });
}

export function leave(store: Store, groupId: string, personId: string): void {
  store.unlink('HasUser', groupId, personId);
  store.unlink('HasGroup', personId, groupId);
}

/** Groups or departments by what is above them, "-1" for the top. Whatever hangs below something unlisted is on top. */
export function treeOf(
  store: Store,
  kind: 'Group' | 'Department',
  ids: string[],
): Record<string, { itemIds: string[] }> {
  const tree: Record<string, { itemIds: string[] }> = { '-1': { itemIds: [] } };
  for (const id of ids) {
    const parentId = String(store.get(kind, id)?.data.parentId);
    (tree[ids.includes(parentId) ? parentId : '-1'] ??= { itemIds: [] }).itemIds.push(id);
  }
  return tree;
}
