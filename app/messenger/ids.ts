import type { Id } from '../base/types';

/** The conversation with the question assistant, which only this client keeps. */
export const CHATBOT_THREAD_ID = 'gid.chatbot';

/** Sends what no person has written. */
export const SYSTEM_USER_ID = '000000000';

/** What the user's thread with themselves is called: things get from one of their devices to another by it. */
export const OWN_THREAD_NAME = 'Data Transfer';

/** The thread that the user has with one other person, or with themselves. */
export const directThreadId = (userId: Id): Id => `cid.${userId}`;
export const isDirectThread = (threadId: Id) => threadId.startsWith('cid.');
export const isGroupThread = (threadId: Id) => threadId.startsWith('gid.');
/** The person of a direct thread. */
export const partnerIdOf = (threadId: Id): Id => threadId.replace('cid.', '');

/** A user may be named where a thread is meant: then their direct thread is. */
export const toThreadId = (id: Id): Id => (isDirectThread(id) || isGroupThread(id) ? id : directThreadId(id));
