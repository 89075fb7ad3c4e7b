export * from './user';
export * from './messenger';
