export * from './collections';
export * from './comments';
export * from './entries';
export * from './homeNews';
export * from './lists';
export * from './notifications';
export * from './pages';
export * from './reactions';
