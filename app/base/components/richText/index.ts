export * from './FieldStore';
export * from './keepFocus';
export * from './RichTextField';
export type * from './styledText';
export type * from './types';
export * from './mentions';
export * from './KeyboardAccessory';
