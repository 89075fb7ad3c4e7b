export * from './areaFollow';
export * from './auth';
export * from './configProfile';
export * from './current';
export * from './globalUi';
export * from './lifecycle';
export * from './me';
export * from './push';
