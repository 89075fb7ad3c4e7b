import type { List, Map, OrderedMap, OrderedSet } from 'immutable';
import type { Id, Persistent, PersistentMap } from '../base/types';

/** Threads that one person has with another ("cid." and the other's id), or in a group ("gid."). */
export type ThreadKind = 'chat' | 'group';

export type Thread = Persistent<{
  data: { id: Id; offlineId?: Id; name: string; type: ThreadKind };
  /** Only this client knows the thread; its first message creates it on the server. */
  temporary?: boolean;
  version?: number;
  href?: string;
}>;

/** A file that the file service has, or one that is still on the phone. */
export type Attachment = Persistent<{
  /** See `files/localFiles`. */
  isLocal?: boolean;
  data: {
    id: Id;
    offlineId?: Id;
    url: string;
    fileName?: string;
    mime: string;
    size?: number;
    width?: number;
    height?: number;
  };
}>;

export type AttachmentMap = OrderedMap<Id, Attachment>;

export type MessageData = Persistent<{
  id: Id;
  /** The id that the sender's client gave; equal to `id` until the server has answered. */
  offlineId: Id;
  senderId: Id;
  /** A text, but for the chatbot's answers. */
  content: string | PersistentMap;
  createdDate: number;
  /** "text", "link", "photo", "file", "chatbot"; whatever else the server sends is a line of the system. */
  type: string;
  attachment?: AttachmentMap;
  quote?: PersistentMap;
  /** In a quoted message: whom to name. */
  quoteSender?: string;
  threadId?: Id;
}>;

export type Message = Persistent<{
  data: MessageData;
  version?: number;
  temporary?: boolean;
  /** True once the server has the message, false when it refused it. */
  fetchStatus?: boolean;
}>;

export type Messages = Map<Id, Message>;

export type Ids = OrderedSet<Id> | List<Id>;
