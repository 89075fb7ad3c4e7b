import { OrderedMap, OrderedSet } from 'immutable';
import { generateUUID } from '../../base/generateUUID';
import { toPersistent } from '../../base/persistent';
import { stateKeys } from '../../base/stateKeys';
import type { Id, NormalisedPayload } from '../../base/types';
import type { AttachmentMap } from '../../messenger/types';
import type { CommentStatus } from './comments';

/** A comment as its writer hands it over. */
export interface CommentDraft {
  /** The entry's group. */
  grandParentId?: Id;
  parentId: Id;
  /** The comment's id until the server gives another. */
  offlineId: Id;
  /** The list that gets the comment, when that is not the parent's. */
  attachId?: Id;
  version: number;
  href?: string;
  fetchStatus: CommentStatus;
  content: string;
  /** Whom the text mentions, and where. */
  contentMd: string;
  fVersion: string;
  /** What the comment answers, as JSON text. */
  quoteTmp: string;
  attachmentIds: OrderedSet<Id>;
  attachments: AttachmentMap;
  tagged: Id[];
  /** The files come from the device's pickers, not from the local attachments in state. */
  fromMobile?: boolean;
  /** Sends the comment to the home news, with these headers. */
  header?: Record<string, string>;
}

export function commentDraft(written: Partial<CommentDraft> & Pick<CommentDraft, 'parentId'>): CommentDraft {
  const attachments: AttachmentMap = written.attachments ?? OrderedMap();
  return {
    offlineId: generateUUID(),
    version: 1,
    fetchStatus: 'posting',
    content: '',
    contentMd: '{}',
    fVersion: '1',
    quoteTmp: '',
    attachmentIds: attachments.keySeq().toOrderedSet(),
    tagged: [],
    ...written,
    attachments,
  };
}

/** The comment with all that belongs to it, as it is written into state and sent. */
export function objectComment(draft: CommentDraft, userId: Id): NormalisedPayload {
  const { offlineId: id, attachId, parentId, version, href, fetchStatus } = draft;
  const { content, contentMd, fVersion, quoteTmp: quote, attachmentIds, attachments, tagged } = draft;
  const data = { id, createdTime: Date.now(), userId, content, contentMd, quote, fVersion };
  return toPersistent({
    [stateKeys.HasComment]: { [attachId || parentId]: { itemIds: [id] } },
    [stateKeys.Comment]: { [id]: { version, href, fetchStatus, data } },
    [stateKeys.HasAttachment]: { [id]: { itemIds: attachmentIds.toArray() } },
    [stateKeys.Attachment]: attachments,
    [stateKeys.Tagged]: { [id]: { itemIds: tagged } },
  }) as NormalisedPayload;
}
