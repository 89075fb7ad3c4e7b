export * from './decorateGetObject';
export * from './decorateSubscribeOnline';
