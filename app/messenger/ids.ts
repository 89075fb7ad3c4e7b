/** The conversation with the question assistant, which only this client keeps. */
export const CHATBOT_THREAD_ID = 'gid.chatbot';

/** Sends what no person has written. */
export const SYSTEM_USER_ID = '000000000';
