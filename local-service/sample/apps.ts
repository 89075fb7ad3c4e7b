/*
 * Describes the mini apps of the home screen as a tree and hands them out in two forms: appsOf
 * gives a flat, scored list, appTreeOf the ids under each list. Ids are given once, when the
 * module loads, and both forms use them. fillApps has to run first, because appsOf reads the
 * shared apps back from the store. A person's groups and page are written to the store anew on
 * each call of either function.
 */
import { mapGroupId, town as shared } from '../../app/settings/deployments/town';
import { HERE, NEXT_DOOR } from '../here';
import { byScore, type Scored } from '../paging';
import type { Store } from '../store';
import { ids } from './groups';

interface MiniApp {
  name: string;
  /** A short text that says what a press does. */
  url: string;
  /**
   * The bare name of a picture; fillApps makes the address from it.
   */
  icon: string;
  /**
   * Its presence makes the app a list with a branch of its own in the tree, even when it is empty.
   */
  below?: MiniApp[];
}

const app = (name: string, url: string, icon: string, below?: MiniApp[]): MiniApp => ({ name, url, icon, below });
const link = (name: string, path: string, icon: string) => app(name, `tolm://${path}`, icon);
/** A list of more apps: opened over the home screen, or over another list. */
const list = (name: string, icon: string, below: MiniApp[], isDeep = false) => app(name, isDeep ? 'level2' : '-1', icon, below);

/**
 * appTreeOf knows the list of groups by this name, so no other list may bear it.
 */
const GROUPS = 'Nhóm của bạn';
/**
 * The order here is the order on the screen and also decides the ids. Braces such as {account}
 * stay in the url as plain text.
 */
const apps: MiniApp[] = [
  app('Chụp ảnh\nphản ánh', 'chupanh', 'camera'),
  link('Gửi góp ý', `Feedback/groupId=${ids.feedback}/type=feedback`, 'feedback'),
  link('Phản ánh\nngười dân', 'PhanAnhNDScreen', 'people'),
  list(GROUPS, 'group', []),
  link('Thông báo\nchính quyền', `NtfG/groupId/${ids.notices}`, 'bell'),
  link('Trợ lý\nhỏi đáp', 'messenger/chat/gid.chatbot', 'robot'),
  list('Phòng chống dịch', 'shield', [
    link('Cập nhật dịch bệnh', 'ThongKeScreen', 'chart'),
    link('Bản đồ lây nhiễm', 'BanDoScreen/tabrouter=0', 'map'),
    link('Điểm tin\nCOVID-19', 'NewsScreen/id=baiviet', 'news'),
    link('Kiến thức', `GuideNewScreen/id=${ids.handbook}`, 'read'),
    link('Kết nối tư vấn', 'KetNoiScreen/id=vn', 'phone'),
    link('Cơ sở y tế', `PointMap/groupId=${mapGroupId}`, 'urgent'),
    link('Thông báo khẩn', `NtfG/groupId/${ids.urgent}`, 'warning'),
    list('Gửi phản ánh', 'feedback', [
      link('Người từ vùng dịch', `Feedback/groupId=${ids.feedback}/type=vungdich`, 'people'),
      link('Khử trùng', `Feedback/groupId=${ids.feedback}/type=vesinh`, 'shield'),
      link('Nghi nhiễm bệnh', `Feedback/groupId=${ids.feedback}/type=nhiembenh`, 'urgent'),
      link('Giá thuốc', `Feedback/groupId=${ids.feedback}/type=giathuoc`, 'document'),
      link('Lừa đảo', `Feedback/groupId=${ids.feedback}/type=luadao`, 'warning'),
      link('Phản ánh khác', `Feedback/groupId=${ids.feedback}/type=other`, 'feedback'),
    ], true),
  ]),
  link('Gọi khẩn cấp', 'CallUrgent', 'urgent'),
  link('Điện thoại\nphản ánh', 'CallFeedback', 'phone'),
  list('Tiện ích', 'tools', [
    app('Đọc văn bản', 'docvanban', 'read'),
    app('Tìm kiếm bằng giọng nói', 'timkiembanggiongnoi', 'voice'),
    link('Dịch thuật', 'Translate', 'translate'),
    app('Thủ tục hành chính', `${HERE}/town/thu-tuc`, 'document'),
    app('Hồ sơ của tôi', `${HERE}/town/ho-so?tai-khoan={account}&vi-tri={location}`, 'people'),
    app('Cổng cán bộ', `https_cookies_${NEXT_DOOR}/town/can-bo`, 'shield'),
    app('Tổng đài thị xã', 'phone=02743555022', 'phone'),
    app('Xe buýt', `deeplink_binhanbus://tram_error_${HERE}/town/xe-buyt`, 'map'),
    app('Học trực tuyến', '#', 'news'),
  ]),
  link('Viết góp ý cho App', `gopy/groupId=${ids.appFeedback}`, 'document'),
];

/**
 * Depth first, a list before what is below it; an app without below ends the descent.
 */
function* withThoseBelow(level: MiniApp[]): Generator<MiniApp> {
  for (const one of level) {
    yield one;
    yield* withThoseBelow(one.below ?? []);
  }
}
/**
 * Keyed by the object, so equal names would still get separate ids. The seventh app, a list, is
 * 610007 and its first entry 610008; the next app on the top level comes only after everything
 * below, at 610022. Inserting an app shifts the ids of all that follow.
 */
const idOf = new Map([...withThoseBelow(apps)].map((one, index) => [one, String(610_001 + index)]));
const idsOf = (level: MiniApp[]) => level.map((one) => idOf.get(one) ?? '');

/**
 * The prefixes keep a person and a group with the same id apart: 7 becomes 647 here and 657 below.
 * Shared ids begin with 61 and so meet neither.
 */
const ownPage = (personId: string) => `64${personId}`;
const ofGroup = (groupId: string) => `65${groupId}`;
const publish = true;

export function fillApps(store: Store): void {
  for (const [{ name, url, icon }, id] of idOf) {
    store.put('App', id, { name, url, icon: `${HERE}/pictures/icons/${icon}.png`, publish, link: '' });
    // Scores fall as ids rise, 389999 for the first app and 389998 for the second, which turns the
    // order of the tree into an order by score. Apps inside lists are linked to the company as
    // well.
    store.link('HasApps', shared.companyId, { id, score: 1_000_000 - Number(id) });
  }
}

/** The groups and the page of a person are mini apps too: theirs alone, and as they are now. */
function ownApps(store: Store, personId: string) {
  // Nothing is stored for an owner who isn't a known user.
  if (!store.get('User', personId)) return { groups: [], page: [] };
  const groups = store.list('HasGroup', personId).flatMap(({ id }) => {
    const group = store.get('Group', id);
    // A membership whose group is gone is skipped.
    if (!group) return [];
    store.put('App', ofGroup(id), { name: group.data.name, icon: (group.information as { icon?: string }).icon, url: `tolm://tabList/groupId=${id}`, publish });
    return ofGroup(id);
  });
  const icon = `${HERE}/pictures/icons/person.png`;
  store.put('App', ownPage(personId), { name: 'Trang cá nhân', icon, url: `tolm://blog/blogId=${personId}`, publish });
  return { groups, page: [ownPage(personId)] };
}

export function appsOf(store: Store, ownerId: string): Scored[] {
  const { groups, page } = ownApps(store, ownerId);
  // Starting at 100 puts these far below the shared scores, with the groups in their given order
  // and the page last.
  const own = [...groups, ...page].map((id, index) => ({ id, score: 100 - index }));
  return [...store.list('HasApps', shared.companyId), ...own].sort(byScore);
}

export function appTreeOf(store: Store, ownerId: string): Record<string, { itemIds: string[] }> {
  const { groups, page } = ownApps(store, ownerId);
  // The key -1 stands for the top level; the person's page follows the shared apps there.
  const tree: Record<string, { itemIds: string[] }> = { '-1': { itemIds: [...idsOf(apps), ...page] } };
  // Only lists get a key. The list of groups is empty in the table and is filled here with the
  // person's own.
  for (const [one, id] of idOf) if (one.below) tree[id] = { itemIds: one.name === GROUPS ? groups : idsOf(one.below) };
  return tree;
}
