import { HERE } from '../here';
import type { Notice, Notices } from '../notices';
import type { Store } from '../store';
import { ids } from './groups';
import { people, residents, staff, visitor, type Person } from './people';
import type { Random } from './random';

const HOUR = 3_600_000;

const OWNER = [
  'collection.add',
  'collection.update',
  'collection.delete',
  'collection.get',
  'collection.get_list',
  'collection.add.item',
  'collection.delete.item',
  'collection.get_list.item',
  'owner.delete.item',
  'collection.add.distributor',
  'collection.update.distributor',
  'collection.delete.distributor',
  'collection.get_list.distributor',
];
const VIEWER = ['collection.get', 'collection.get_list', 'collection.get_list.item'];

/** Who follows whom, the covers of their pages, what they saved and share. */
export function fillSocialLife(store: Store, random: Random): void {
  people.forEach(({ id }, index) => {
    const url = `${HERE}/pictures/photos/${(index % 60) + 1}/1200x400.png?v=1`;
    const cover = store.newId();
    store.link('HasCover', id, { id: cover, score: 1, data: { id: cover, url, width: 1200, height: 400 } });
    Object.assign(store.get('User', id)?.data ?? {}, { cover: url });
  });
  const [chief, colleague] = staff;
  if (!chief || !colleague) throw new Error('The town needs officials');
  for (const person of people) {
    const others = random.some(people, person === chief ? 14 : 5).filter((one) => one !== person && one !== visitor);
    others.forEach(({ id }, index) => store.link('FollowUser', person.id, { id, score: 100 - index }));
  }

  const collect = (id: string, name: string, owner: Person, shared: [Person, 'distributor' | 'viewer'][], saved: string[]) => {
    store.put('Collection', id, { name, info: '', icon: '#99b433', config: '' }, { href: '', type: 'announcement', version: 1 });
    for (const [{ id: personId }, role] of [[owner, 'owner'], ...shared] as const) {
      const permissions = role === 'viewer' ? VIEWER : OWNER;
      store.link('HasCollection', personId, { id, score: Number(id), data: { roles: [`user.type.${role}`], unread: 0, permissions } });
    }
    saved.forEach((entryId, index) => store.link('HasSaves', id, { id: entryId, score: 100 - index, data: { objectType: 0 } }));
  };
  collect('630001', 'Đọc sau', chief, [], [`${ids.forum}001`, `${ids.notices}002`]);
  collect('630002', 'Tài liệu họp tổ', chief, [[colleague, 'viewer'], [visitor, 'viewer']], [`${ids.forum}006`]);
  collect('630003', 'Thủ tục hay dùng', colleague, [[chief, 'distributor']], [`${ids.notices}001`, `${ids.notices}007`]);
  collect('630004', 'Món ngon Bình An', visitor, [], [`${ids.forum}001`]);
}

/** Lets those who look around first find something of every kind in their notifications. */
export function fillNotices(store: Store, notices: Notices): void {
  const [chief, colleague] = staff;
  const hotline = staff.at(-1);
  const neighbour = residents[0];
  if (!chief || !colleague || !hotline || !neighbour) throw new Error('The town needs people');
  for (const person of [visitor, chief, colleague, neighbour]) {
    const entry = (id: string) => String(store.get('Entry', id)?.data.title);
    const post = (number: string): Notice => ({
      action: 'add',
      fromId: String(store.get('Entry', ids.notices + number)?.data.userId),
      objectId: ids.notices + number,
      said: 'đã đăng trong <b>Thông báo chính quyền</b>',
      content: entry(ids.notices + number),
    });
    const page = { extend: JSON.stringify({ url: `${HERE}/town/thu-tuc` }), objectId: '', fromId: hotline.id };
    const from = { fromId: (person === chief ? colleague : chief).id };
    const items: Notice[] = [
      post('001'),
      {
        action: 'comment',
        fromId: residents[2]!.id,
        objectId: `${ids.forum}00101`,
        said: 'đã bình luận về bài viết bạn quan tâm',
        content: String(store.get('Comment', `${ids.forum}00101`)?.data.content),
      },
      { ...page, action: 'make_order', said: 'đã nhận lịch hẹn <b>9 giờ thứ tư</b> của bạn', content: 'Nhớ mang giấy tờ gốc & bản sao' },
      { action: 'like', fromId: residents[5]!.id, objectId: `${ids.forum}003`, said: 'đã bày tỏ cảm xúc về bài viết bạn quan tâm' },
      { ...from, action: 'edit', objectId: `${ids.notices}002`, said: 'đã sửa bài viết bạn quan tâm', content: entry(`${ids.notices}002`) },
      post('002'),
      { ...from, action: 'add_member', objectId: ids.forum, said: 'đã thêm bạn vào nhóm', content: 'Diễn đàn Bình An' },
      { ...page, action: 'add_third_party_notify', said: 'gửi bạn <b>hướng dẫn thủ tục</b> mới', content: 'Trả kết quả < 7 ngày' },
      { ...from, action: 'config', objectId: ids.forum, said: 'đã đổi cài đặt nhóm <b>Diễn đàn Bình An</b>' },
      { ...from, action: 'delete_member', objectId: ids.neighbours, said: 'đã đưa bạn ra khỏi nhóm', content: 'Tổ dân phố 7' },
      ...['003', '004', '005', '006', '007', '008'].map(post),
    ];
    const since = Date.now() - HOUR / 2;
    items.forEach((notice, index) => notices.keep(person.id, notice, since - index * 5 * HOUR - Number(person.id), index < 3));
  }
}
