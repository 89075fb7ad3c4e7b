import { OrderedMap } from 'immutable';
import { generateUUID } from '../../base/generateUUID';
import { toPersistent } from '../../base/persistent';
import { stateKeys } from '../../base/stateKeys';
import type { Id, NormalisedPayload } from '../../base/types';
import type { AttachmentMap } from '../../messenger/types';

/** Where a comment belongs. */
export interface CommentPlace {
  /** The entry's group. */
  grandParentId?: Id;
  parentId: Id;
  /** The home news take it, with these headers. */
  header?: Record<string, string>;
}

/** A comment as its writer hands it over. */
export interface CommentDraft extends CommentPlace {
  /** The comment's id until the server gives another. */
  offlineId: Id;
  /** The list that gets the comment, when that is not the parent's. */
  attachId?: Id;
  version: number;
  href?: string;
  content: string;
  /** Whom the text mentions, and where. */
  contentMd: string;
  fVersion: string;
  /** What the comment answers, as JSON text. */
  quoteTmp: string;
  attachments: AttachmentMap;
  tagged: Id[];
  /** Photos are then sent in full size, whatever the user's settings say. */
  fromMobile?: boolean;
}

export const commentDraft = (written: Partial<CommentDraft> & Pick<CommentDraft, 'parentId'>): CommentDraft => ({
  offlineId: generateUUID(),
  version: 1,
  content: '',
  contentMd: '{}',
  fVersion: '1',
  quoteTmp: '',
  attachments: OrderedMap(),
  tagged: [],
  ...written,
});

/** The comment with all that belongs to it, as it is written into state and sent. */
export function objectComment(draft: CommentDraft, userId: Id): NormalisedPayload {
  const { offlineId: id, attachId, parentId, version, href, attachments, tagged } = draft;
  const { content, contentMd, fVersion, quoteTmp: quote } = draft;
  const data = { id, createdTime: Date.now(), userId, content, contentMd, quote, fVersion };
  return toPersistent({
    [stateKeys.HasComment]: { [attachId || parentId]: { itemIds: [id] } },
    [stateKeys.Comment]: { [id]: { version, href, data } },
    [stateKeys.HasAttachment]: { [id]: { itemIds: [...attachments.keys()] } },
    [stateKeys.Attachment]: attachments,
    [stateKeys.Tagged]: { [id]: { itemIds: tagged } },
  }) as NormalisedPayload;
}
