import { besideComments } from './companions';
import { escapeHtml } from './html';
import type { RealTime, RealTimeMessage } from './realTime';
import { mayRead } from './rights';
import type { Store } from './store';

export interface Notice {
  action:
    | 'comment'
    | 'like'
    | 'add'
    | 'edit'
    | 'add_member'
    | 'config'
    | 'delete_member'
    | 'add_third_party_notify'
    | 'make_order';
  fromId: string;
  /** The entry, comment or group that it is about. */
  objectId: string;
  /** What `fromId` did, in words that follow their name. May hold bold markup. */
  said: string;
  content?: string;
  extend?: string;
}

/** The only kind of notification that clients page. */
const KIND = '1';
const GROUP_ACTIONS = ['add_member', 'config', 'delete_member'];

/** Tells people what others did, in their list and at once on their clients. */
export class Notices {
  /** Told of each entry that somebody posts. */
  onEntry?: (id: string) => void;

  constructor(
    private readonly store: Store,
    private readonly realTime: RealTime,
  ) {}

  tell(personId: string, notice: Notice): void {
    if (personId === notice.fromId) return;
    const { id, record } = this.keep(personId, notice);
    this.send(personId, {
      method: 'POST',
      edgeType: 'HasNotify',
      body: { HasNotify: { [personId]: { itemIds: [id] } }, Notify: { [id]: record } },
    });
    this.tellCount(personId);
  }

  keep(personId: string, { said, ...notice }: Notice, createdTime = this.store.newTime(), unread = true) {
    const { store } = this;
    const id = store.newId();
    const router = this.pathTo(notice.objectId);
    const isAboutGroup = GROUP_ACTIONS.includes(notice.action) || store.get('Group', notice.objectId) !== undefined;
    const record = store.put('Notify', id, {
      content: '',
      extend: '',
      ...notice,
      title: `<b>${escapeHtml(this.nameOf(notice.fromId))}</b> ${said}`,
      type: isAboutGroup ? 'group' : 'entry',
      toId: router[0] ?? '',
      router,
      createdTime,
      unread,
    });
    store.link('HasNotify', personId, { id, score: createdTime });
    if (unread) this.count(personId, this.countOf(personId) + 1);
    return { id, record };
  }

  /** Who has looked at the list has nothing new any more, even if unread. */
  looked(personId: string): void {
    if (this.countOf(personId) === 0) return;
    this.count(personId, 0);
    this.tellCount(personId);
  }

  tellCount(personId: string): void {
    const body = { newCount: this.countOf(personId) };
    this.send(personId, { method: 'PUT', edgeType: 'HasNotifyType', childType: 'NotifyType', childId: KIND, body });
  }

  /** Counts a group's new entries for one of its members. */
  tellUnread(personId: string, groupId: string, unread: number): void {
    if ((this.viewOf(personId, groupId).unread ?? unread) === unread) return;
    this.store.note('HasGroup', personId, groupId, { unread });
    for (const { id: companyId } of this.store.list('HasCompany', personId)) {
      const message = {
        method: 'PUT',
        edgeType: 'HasGroup',
        childType: 'Group',
        childId: groupId,
        body: { unread },
      } as const;
      this.send(personId, { ...message, parentId: `${personId}_${companyId}` });
    }
  }

  /** Follows up on something new in a list. */
  added(kind: string, id: string): void {
    if (kind === 'Entry') {
      this.announceEntry(id);
      this.onEntry?.(id);
    }
    if (kind === 'Comment') this.announceComment(id);
  }

  /** Follows up on an edit. */
  changed(kind: string, id: string, fromId: string): void {
    const { store } = this;
    if (kind === 'Entry') {
      const content = String(store.get(kind, id)?.data.content ?? '');
      const notice: Notice = { action: 'edit', fromId, objectId: id, said: 'đã sửa bài viết bạn quan tâm', content };
      for (const personId of this.concerned(id)) this.tell(personId, notice);
    }
    if (kind === 'Group') {
      const said = `đã sửa thông tin nhóm <b>${escapeHtml(String(store.get(kind, id)?.data.name))}</b>`;
      for (const member of store.list('HasUser', id))
        this.tell(member.id, { action: 'edit', fromId, objectId: id, said });
    }
  }

  /** Takes a comment out of the lists of those who hold it. */
  removed(parentId: string, commentId: string, fromId: string): void {
    const message = { method: 'DELETE', parentType: 'Entry', parentId, edgeType: 'HasComment', body: {} } as const;
    for (const id of this.concerned(parentId)) {
      if (id !== fromId) this.send(id, { ...message, childType: 'Comment', childId: commentId });
    }
  }

  authorOf(objectId: string): string {
    return String((this.store.get('Entry', objectId) ?? this.store.get('Comment', objectId))?.data.userId ?? '');
  }

  private announceEntry(entryId: string): void {
    const { store } = this;
    const { data, parentId } = store.get('Entry', entryId) ?? { data: {} };
    const groupId = String(parentId);
    const group = store.get('Group', groupId);
    const fromId = String(data.userId);
    for (const { id: personId } of group ? store.list('HasUser', groupId) : []) {
      if (personId === fromId) continue;
      const { unread, follow } = this.viewOf(personId, groupId);
      this.tellUnread(personId, groupId, Number(unread ?? 0) + 1);
      if (follow !== 1) continue;
      const said = `đã đăng trong <b>${escapeHtml(String(group?.data.name))}</b>`;
      const content = String(data.title || data.content);
      this.tell(personId, { action: 'add', fromId, objectId: entryId, said, content });
    }
  }

  private viewOf(personId: string, groupId: string): Record<string, unknown> {
    return this.store.list('HasGroup', personId).find(({ id }) => id === groupId)?.data ?? {};
  }

  private announceComment(commentId: string): void {
    const { store } = this;
    const comment = store.get('Comment', commentId);
    if (!comment) return;
    const parentId = String(comment.parentId);
    const fromId = String(comment.data.userId);
    const beside = besideComments(store, [commentId], { me: fromId, owner: parentId, companyId: '', query: {} });
    const body = { ...beside, HasComment: { [parentId]: { itemIds: [commentId] } }, Comment: { [commentId]: comment } };
    const authorId = this.authorOf(parentId);
    for (const personId of this.concerned(parentId)) {
      if (personId === fromId) continue;
      this.send(personId, { method: 'POST', parentType: 'Entry', parentId, edgeType: 'HasComment', body });
      const said = personId === authorId ? 'đã bình luận về bài viết của bạn' : 'đã bình luận về bài viết bạn quan tâm';
      this.tell(personId, {
        action: 'comment',
        fromId,
        objectId: commentId,
        said,
        content: String(comment.data.content),
      });
    }
  }

  /** Whoever wrote here, and whoever follows it. */
  private concerned(objectId: string): Set<string> {
    const { store } = this;
    const writers = [objectId, ...store.list('HasComment', objectId).map(({ id }) => id)].map((id) =>
      this.authorOf(id),
    );
    const followers = store.ownersOf('Followed', objectId).map(({ id }) => id);
    return new Set([...writers, ...followers].filter((id) => id !== '' && mayRead(store, id, objectId)));
  }

  /** The ids on the way to an object: group or page, entry, comment. */
  private pathTo(objectId: string): string[] {
    const parentId = (this.store.get('Comment', objectId) ?? this.store.get('Entry', objectId))?.parentId;
    if (parentId === undefined) return objectId ? [objectId] : [];
    return [...this.pathTo(String(parentId)), objectId];
  }

  private countOf(personId: string): number {
    return Number(this.store.list('HasNotifyTypes', personId)[0]?.data?.newCount ?? 0);
  }

  private count(personId: string, newCount: number): void {
    this.store.link('HasNotifyTypes', personId, { id: KIND, score: 1, data: { newCount } });
  }

  private send(personId: string, message: Partial<RealTimeMessage> & Pick<RealTimeMessage, 'method' | 'body'>): void {
    this.realTime.publish('notify', personId, { parentType: 'User', parentId: personId, ...message });
  }

  private nameOf(personId: string): string {
    return String(this.store.get('User', personId)?.data.fullName ?? '');
  }
}
