import type { RealTime } from './realTime';
import type { Store } from './store';

interface Notice {
  action: 'comment' | 'like' | 'add' | 'add_member';
  fromId: string;
  objectId: string;
  /** The group it belongs to. */
  toId: string;
  /** Ids on the way to the object: group, entry, comment. */
  router: string[];
  title: string;
  content: string;
}

/** Tells people what others did, in their list and at once on their clients. */
export class Notices {
  constructor(
    private readonly store: Store,
    private readonly realTime: RealTime,
  ) {}

  tell(personId: string, notice: Notice): void {
    const { id, record } = this.keep(personId, notice);
    this.realTime.publish('notify', personId, {
      method: 'POST',
      parentType: 'User',
      parentId: personId,
      edgeType: 'HasNotify',
      body: { HasNotify: { [personId]: { itemIds: [id] } }, Notify: { [id]: record } },
    });
  }

  keep(personId: string, notice: Notice, createdTime = this.store.newTime(), unread = true) {
    const id = this.store.newId();
    const record = this.store.put('Notify', id, { ...notice, createdTime, unread, type: 'entry', extend: '' });
    this.store.link('HasNotify', personId, { id, score: createdTime });
    return { id, record };
  }

  /** Follows up on something new in a list. */
  added(kind: string, owner: string, id: string, authorId: string): void {
    if (kind === 'Entry') this.announceEntry(owner, id, authorId);
    if (kind === 'Comment') this.announceComment(owner, id, authorId);
  }

  private announceEntry(groupId: string, entryId: string, authorId: string): void {
    const group = this.store.get('Group', groupId);
    const entry = this.store.get('Entry', entryId);
    if (!group || !entry) return;
    for (const personId of this.realTime.listeners('group', groupId)) {
      if (personId === authorId) continue;
      this.tell(personId, {
        action: 'add',
        fromId: authorId,
        objectId: entryId,
        toId: groupId,
        router: [groupId, entryId],
        title: `<b>${this.nameOf(authorId)}</b> đã đăng trong <b>${String(group.data.name)}</b>`,
        content: String(entry.data.title || entry.data.content),
      });
    }
  }

  private announceComment(entryId: string, commentId: string, authorId: string): void {
    const entry = this.store.get('Entry', entryId);
    const comment = this.store.get('Comment', commentId);
    if (!entry || !comment) return;
    const groupId = String(entry.parentId);
    const others = this.store
      .list('HasComment', entryId)
      .map(({ id }) => String(this.store.get('Comment', id)?.data.userId));
    for (const personId of new Set([String(entry.data.userId), ...others])) {
      if (personId === authorId) continue;
      this.realTime.publish('notify', personId, {
        method: 'POST',
        parentType: 'Entry',
        parentId: entryId,
        edgeType: 'HasComment',
        body: { HasComment: { [entryId]: { itemIds: [commentId] } }, Comment: { [commentId]: comment } },
      });
      this.tell(personId, {
        action: 'comment',
        fromId: authorId,
        objectId: commentId,
        toId: groupId,
        router: [groupId, entryId, commentId],
        title: `<b>${this.nameOf(authorId)}</b> đã bình luận`,
        content: String(comment.data.content),
      });
    }
  }

  private nameOf(personId: string): string {
    return String(this.store.get('User', personId)?.data.fullName ?? '');
  }
}
