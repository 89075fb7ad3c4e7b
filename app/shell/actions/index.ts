export * from './areaFollow';
export * from './auth';
export * from './configProfile';
export * from './current';
export * from './globalUi';
export * from './lifecycle';
export * from './upload';
export * from './user';
