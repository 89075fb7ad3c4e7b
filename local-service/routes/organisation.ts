import { Refusal, type Call, type Route } from '../api';
import { join, leave, type Role } from '../groups';
import type { Notices } from '../notices';
import type { PostedLists } from '../payload';
import { isOfficial } from '../rights';
import type { Store } from '../store';

/** Who belongs where: members of groups, seats in departments, users of the company. */
export function organisationRoutes(route: Route, store: Store, notices: Notices): void {
  const byOfficial = (handle: (call: Call) => void) => (call: Call) => {
    if (!isOfficial(store, call.me)) throw new Refusal(403, 'Không có quyền sửa');
    handle(call);
  };
  const tellMember = (action: 'add_member' | 'delete_member', groupId: string, personId: string, fromId: string) => {
    const said = action === 'add_member' ? 'đã thêm bạn vào nhóm' : 'đã đưa bạn ra khỏi nhóm';
    const content = String(store.get('Group', groupId)?.data.name);
    notices.tell(personId, { action, fromId, objectId: groupId, said, content });
  };

  route(
    'POST',
    '/:group/members',
    byOfficial(({ me, params: { group = '' }, body }) => {
      if (!store.get('Group', group)) throw new Refusal(404, 'Không có nhóm này');
      const { itemIds = [], items }: PostedLists[string] = body?.HasUser?.[group] ?? {};
      for (const id of itemIds) {
        const role = /(admin|moderator)/.exec(String(items?.[id]?.data?.roles))?.[1] as Role | undefined;
        join(store, group, id, { role: role ?? 'member' });
        tellMember('add_member', group, id, me);
      }
    }),
  );

  /** Takes somebody out of a group or department, or locks them out of the company. */
  route('DELETE', '/:place/user/:id', ({ me, params: { place = '', id = '' } }) => {
    if (id !== me && !isOfficial(store, me)) throw new Refusal(403, 'Không có quyền sửa');
    if (store.get('Group', place)) {
      leave(store, place, id);
      return tellMember('delete_member', place, id, me);
    }
    const known = store.list('HasUser', place).find((edge) => edge.id === id);
    if (known && store.get('Company', place)) store.link('HasUserLock', place, known);
    store.unlink('HasUser', place, id);
  });

  route(
    'DELETE',
    '/:company/restore/:id',
    byOfficial(({ params: { company = '', id = '' } }) => {
      const locked = store.list('HasUserLock', company).find((edge) => edge.id === id);
      if (locked) store.link('HasUser', company, locked);
      store.unlink('HasUserLock', company, id);
    }),
  );

  const seat = (departmentId: string, personId: string, data: Record<string, unknown> = {}) => {
    if (!store.get('Department', departmentId)) throw new Refusal(404, 'Không có phòng này');
    const known = store.list('HasUser', departmentId).find(({ id }) => id === personId);
    const place = { ...known?.data, ...data, userId: personId, departmentId };
    store.link('HasUser', departmentId, { id: personId, score: known?.score ?? store.newTime(), data: place });
  };
  route(
    'PUT',
    '/:department/user',
    byOfficial(({ params: { department = '' }, body }) => {
      const { items = {} }: PostedLists[string] = body?.HasUser?.[department] ?? {};
      for (const [id, { data }] of Object.entries(items)) seat(department, id, data);
    }),
  );
  route(
    'POST',
    '/:department/user/:id',
    byOfficial(({ params: { department = '', id = '' }, body }) => seat(department, id, body as Record<string, unknown>)),
  );
  route(
    'PUT',
    '/:person/department',
    byOfficial(({ params: { person = '' }, body }) => {
      const { items = {} }: PostedLists[string] = body?.HasUserDepartment?.[person] ?? {};
      for (const [id, { data }] of Object.entries(items)) seat(id, person, data);
    }),
  );

  route('GET', '/:person/unread/groups', ({ me, query: { groupIds = '' } }) => {
    const wanted = store.list('HasGroup', me).filter(({ id }) => groupIds.split(',').includes(id));
    const items = Object.fromEntries(wanted.map(({ id, data }) => [id, { data: { unread: data?.unread } }]));
    return { HasGroup: { [me]: { itemIds: Object.keys(items), items } } };
  });
  route('POST', '/:person/pin', ({ me, body }) => {
    const id = String(body);
    const createdDate = store.newTime();
    store.link('HasPinned', me, { id, score: createdDate });
    return [{ id, offlineId: id, createdDate }];
  });
  route('POST', '/group/:id/follow', ({ me, params: { id = '' } }) => store.note('HasGroup', me, id, { follow: 1 }));
  route('DELETE', '/group/:id/follow', ({ me, params: { id = '' } }) => store.note('HasGroup', me, id, { follow: 0 }));
}
