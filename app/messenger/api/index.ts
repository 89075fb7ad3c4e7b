export * from './messenger';
export * from './mutes';
