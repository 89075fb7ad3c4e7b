export * from './current';
export * as currentSelectors from './current';
export * from './globalUi';
export * from './me';
export * from './profile';
