export * from './decorateGetObject';
export * from './decorateSubscribeOnline';
export * from './useUserSearch';
