export * from './decorateGetObject';
export * from './decorateSubscribeOnline';
export * from './NobodyFound';
export * from './useUserSearch';
