export * from './FieldStore';
export * from './KeyboardAccessory';
export * from './KeyboardPanel';
export * from './mentions';
export * from './RichTextField';
export type * from './styledText';
export type * from './types';
export * from './UserMentionSuggestions';
