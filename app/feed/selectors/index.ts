export * from './comments';
export * from './entries';
export * from './reactions';
