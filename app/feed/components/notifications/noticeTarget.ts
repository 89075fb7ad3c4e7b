import { isCollection } from 'immutable';
import { webAddress } from '../../../base/links';
import type { Id, Persistent } from '../../../base/types';
import { decodeRecord } from '../../../organisation/selectors';
import { isIOS, isTablet } from '../../../platform/app';
import type { NotifyRecord } from '../../actions';

export type Notice = Persistent<NotifyRecord>;

interface Target {
  route: 'DetailGroupScreen' | 'FeedDetailScreen' | 'PageKuv';
  params: object;
  /** The group that becomes the current one. */
  groupId?: Id;
}

const OUTSIDE = ['add_third_party_notify', 'make_order'];
const HOLDS_ENTRY = ['add', 'edit'];

/** The page that a notice from outside leads to. */
function pageOf(notice: Notice): string | undefined {
  if (!OUTSIDE.includes(notice.get('action'))) return undefined;
  return webAddress(decodeRecord(notice.get('extend'))?.url);
}

/** The screen that shows what a notification is about; nothing when it names none. */
export function noticeTarget(notice: Notice, isPad = isIOS && isTablet): Target | undefined {
  const url = pageOf(notice);
  if (url) return { route: 'PageKuv', params: { url } };

  const action = notice.get('action');
  const objectId = notice.get('objectId');
  const router = notice.get('router');
  const [groupId, entryInRouter, commentInRouter] = isCollection(router) ? router.toOrderedSet() : [];
  if (!groupId) return undefined;
  // The router may end before what the notification is about.
  const entryId = entryInRouter ?? (HOLDS_ENTRY.includes(action) ? objectId : '');
  const commentId = commentInRouter ?? (entryInRouter && action === 'comment' ? objectId : '');
  if (action === 'add_member') return { route: 'DetailGroupScreen', params: { groupId }, groupId };
  if (isPad) return { route: 'DetailGroupScreen', params: { entryId, groupId, type: 'notify' }, groupId };
  if (action === 'comment' || action === 'like') {
    return { route: 'FeedDetailScreen', params: { entryId, groupId, type: 'notify', commentId, fromNotify: true } };
  }
  return { route: 'DetailGroupScreen', params: { groupId, objectId, fromNotify: true } };
}
