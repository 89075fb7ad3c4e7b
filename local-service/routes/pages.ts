/*
 * Keeps personal pages: what is posted there, what waits for the owner's consent, who follows
 * whom, and the settings that decide who sees what. A post by the owner goes to the page list, one
 * by anybody else to the waiting list, and approval moves the edge from HasUnapprovalStatus to
 * HasEntry. Settings live in the store's documents under person and type, with fixed defaults
 * until something is saved. They meet the posts in one place: an entry on one's own page takes the
 * saved audience when it has none.
 */
import { Refusal, type Call, type Route } from '../api';
import { permissionList } from '../companions';
import { page, waiting } from '../lists';
import type { Notices } from '../notices';
import { parsePaging, readPage } from '../paging';
import { merge, objects } from '../payload';
import { settingsOf } from '../rights';
import type { Store } from '../store';
import { addToList, readList } from './lists';

/**
 * The order counts: the template below offers the first kind, audience.public, as its default
 * value.
 */
const AUDIENCES = ['public', 'onlyme', 'friend', 'specificfriend', 'friendexcept', 'custom'].map(
  (kind) => `audience.${kind}`,
);
/**
 * One object serves as template and as default, shared by everybody without saved settings, so
 * copy it before changing anything in it.
 */
const timeLine = { whoPost: 'audience.friend', whoSeeTag: 'audience.public', tag: true };

/** What people choose from, and what they have until they choose. */
const templates: Record<string, object> = {
  config_mypage: { timeLine },
  config_status: { config_status: { defaultValue: AUDIENCES[0], itemIds: AUDIENCES } },
};
/**
 * Looked up by the type in the query. The audience here is the same one that AUDIENCES[0] gives to
 * the template.
 */
const defaults: Record<string, Record<string, Record<string, unknown>>> = {
  config_mypage: { timeLine },
  config_status: { config_status: { id: 'audience.public', idShare: [], idUnShare: [] } },
};

/** Personal pages: who writes there, who follows, who may see what. */
export function pageRoutes(route: Route, store: Store, notices: Notices): void {
  // Refuses with 403 unless the path parameter is the caller. Routes call that parameter either
  // page or person, hence the second argument.
  const ofMine = ({ me, params }: Call, name = 'page') => {
    if (params[name] !== me) throw new Refusal(403, 'Trang của người khác');
  };

  route('GET', '/:owner/mypage', (call) => readList(store, call.query.type === 'unapproval' ? waiting : page, call));
  route('POST', '/:owner/mypage', (call) => {
    const isMine = call.params.owner === call.me;
    const receipts = addToList(store, notices, isMine ? page : waiting, call);
    // settingsFor is a const declared further down; that works because handlers run only after
    // pageRoutes has come to its end.
    const { config_status: audience } = settingsFor(call.me, 'config_status');
    for (const { id } of isMine ? receipts : []) {
      const entry = store.get('Entry', id);
      // An audience that came with the entry wins over the saved one.
      if (entry) entry.config ??= JSON.stringify(audience);
    }
    return receipts;
  });
  route('PUT', '/:page/mypage_approval/:id', (call) => {
    ofMine(call);
    // The search covers only edges that still wait on the caller's own page, so approving the same
    // entry twice ends in a 404.
    const approved = store.list('HasUnapprovalStatus', call.me).find(({ id }) => id === call.params.id);
    if (!approved) throw new Refusal(404, 'Không còn chờ duyệt');
    store.unlink('HasUnapprovalStatus', call.me, approved.id);
    // The edge is passed on as it was found, so the entry keeps the score it had while waiting.
    store.link('HasEntry', call.me, approved);
  });
  route('GET', '/:page/unapproval_count', ({ params: { page: id = '' } }) => {
    const data = { unapproval_count: store.list('HasUnapprovalStatus', id).length };
    // The count is dressed as a list of one item: with three entries waiting, unapproval_count is
    // 3 while total stays 1.
    return { MypageUnApprovalCount: { [id]: { itemIds: [id], items: { [id]: { data } }, total: 1 } } };
  });
  route('GET', '/mypage_permissions/:person', ({ me, params: { person = '' } }) => {
    const permissions = ['entry.get', 'entry.like', 'entry.add.comment', 'group.add.entry'];
    const ofOwner = ['group.update', 'group.approval.entry', 'group.auto.approval.entry', 'group.delete.entry'];
    return {
      HasPermissions: {
        [person]: permissionList([person], () => (person === me ? [...permissions, ...ofOwner] : permissions)),
      },
    };
  });

  // Clients read both directions here, whom somebody follows and who follows them.
  route('GET', '/:person/followers', ({ params: { person = '' }, query }) => {
    const directions = { FollowUser: store.list('FollowUser', person), FollowBy: store.ownersOf('FollowUser', person) };
    const pages = Object.entries(directions).flatMap(([edge, people]) => {
      // Sorting works in place, so it gets a copy and leaves the store's array alone. The highest
      // score comes first, and both directions are cut by the same paging query.
      const found = readPage(
        [...people].sort((one, other) => other.score - one.score),
        parsePaging(query),
      );
      return found ? [{ [edge]: { [person]: found } }, objects(store, 'User', found.itemIds)] : [];
    });
    // A direction without a page adds nothing; when neither has one, the answer is undefined
    // instead of an empty object.
    return pages.length > 0 ? merge(...pages) : undefined;
  });
  route('GET', '/isFollow/:person', ({ me, params: { person = '' } }) => ({
    IsFollowUser: { [person]: { data: { followed: store.list('FollowUser', me).some((edge) => edge.id === person) } } },
  }));

  // A saved document replaces the default as a whole, and an unknown type gives an empty object.
  // Merging happens when settings are written.
  const settingsFor = (personId: string, type: string) =>
    store.documents.get(`${personId} ${type}`) ?? defaults[type] ?? {};
  route('GET', '/application/:person/config_mypage', ({ query }) => ({ Template: templates[query.type ?? ''] ?? {} }));
  route('GET', '/:person/config_mypage/:app', (call) => {
    const { type = '' } = call.query;
    // What a page lets others do is no secret, unlike the people whom its owner leaves out.
    if (type !== 'config_mypage') ofMine(call, 'person');
    return { config: settingsFor(call.params.person ?? '', type) };
  });
  route('PUT', '/:person/config_mypage/:app', (call) => {
    ofMine(call, 'person');
    const { type = '' } = call.query;
    // Without the header an empty object is parsed, so the id is undefined and only the person's
    // own settings change.
    const entryId = JSON.parse(call.headers['x-header'] || '{}')['status-id'];
    if (entryId) {
      const entry = store.get('Entry', String(entryId));
      // An entry that doesn't exist has no userId to match, so it gets the same 403 as somebody
      // else's.
      if (entry?.data.userId !== call.me) throw new Refusal(403, 'Bài viết của người khác');
      entry.config = JSON.stringify({ ...settingsOf(entry), ...call.body?.config_status });
    }
    // This runs for a single entry too, so its audience also becomes the one for later posts. The
    // merge is shallow: a body with only an id in config_status replaces the whole saved
    // config_status, whereas the entry above keeps its other fields.
    store.documents.set(`${call.me} ${type}`, { ...settingsFor(call.me, type), ...call.body });
  });
}
