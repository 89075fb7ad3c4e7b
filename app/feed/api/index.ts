export * from './collections';
export * from './entries';
export * from './homeNews';
export * from './lists';
export * from './notifications';
export * from './pages';
