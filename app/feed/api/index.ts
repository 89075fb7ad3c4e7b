export * from './comments';
export * from './entries';
export * from './lists';
export * from './reactions';
