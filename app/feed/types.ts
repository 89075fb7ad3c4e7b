import type { Id, Persistent, PersistentMap } from '../base/types';
import type { AudienceConfig } from './audienceTypes';

/** How far a record of this client's own has got on its way to the server; absent on what others wrote. */
export type FetchStatus = 'posting' | 'putting' | 'normal' | 'PostFailed' | 'PutFailed';

/** What this client notes in the records of its user's own texts. */
interface Sending {
  fetchStatus?: FetchStatus;
  /** A change that the server wouldn't take, as it was sent. The record itself goes on as others see it. */
  refused?: PersistentMap;
}

/** A text as it is stored: its plain words, with their styles beside them as JSON. */
export interface StoredText {
  /** The whole text, or its beginning when there is a `detail`. */
  content: string;
  contentMd: string;
  hasDetail: boolean;
  detail: string;
  detailMd: string;
}

export interface EntryData extends StoredText {
  /** Absent until the server gives one; the record is then kept under its offline id. */
  id?: Id;
  createdTime: number;
  title: string;
  userId: Id;
  /** Form of the stored text; "1" for all that this client writes. */
  fVersion: string;
  /** JSON text of what only this kind of entry has. */
  extend: string;
  /** Kind of the entry. */
  objectType: number;
  /** Who wrote it last. */
  lastMdId: Id;
  /** Of a corrected one: `feed/corrections`. */
  correctedTime?: number;
}

export type Entry = Persistent<Sending & {
  data: EntryData;
  href: string;
  type: string;
  version: number;
  /** JSON text of the entry's settings: its audience, and whether it takes comments. */
  config?: string;
  isHide?: boolean;
}>;

export type Comment = Persistent<Sending & {
  data: {
    id: Id;
    userId: Id;
    createdTime: number;
    content: string;
    /** Whom the text mentions, and where. */
    contentMd: string;
    fVersion: string;
    /** The comment or message that this one answers, as JSON text, encoded for an address or plain. */
    quote?: string;
    isPin?: boolean;
    isHide?: boolean;
  };
  version?: number;
  href?: string;
}>;

/** What a posting screen hands over. */
export interface AnnouncementContent extends StoredText {
  /** Client-made id of the new entry. */
  offlineId: Id;
  attachmentIds: Iterable<Id>;
  /** The attachments' records by id; those still on the device are marked: `files/localFiles`. */
  attachments: unknown;
  /** Who is mentioned in the text. */
  tagged: Iterable<Id>;
  title: string;
  objectType?: number | undefined;
  tagIds: Iterable<Id>;
  extend?: string;
  /** The composer's name for `extend`. */
  address?: string;
  /** Photos are then sent in full size, whatever the user's settings say. */
  fromMobile?: boolean;
  /** On an edit: the author, and the version that was edited. */
  userId?: Id;
  version?: number;
  /** On an edit: the `correctedTime` of the text that it began with. */
  seenTime?: number;
}

/** What the composer of a page hands over. */
export interface PageEntryDraft extends Omit<AnnouncementContent, 'objectType' | 'extend' | 'address'> {
  /** The page of an edited entry. */
  parentId?: Id;
  /** Whom a new entry is for. */
  audience?: AudienceConfig | undefined;
}
