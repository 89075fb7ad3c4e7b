export * from './current';
export * from './globalUi';
