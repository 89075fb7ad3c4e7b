export * from './collections';
export * from './entries';
export * from './homeNews';
export * from './notifications';
export * from './pages';
