export type ChatKeyboard = 'EmojiKeyboard' | 'MediaKeyboard';
/** What an input asks for: one of our keyboards, or the system's. */
export type InputFocus = ChatKeyboard | 'InputFocus';
