export * from './comments';
export * from './entries';
export * from './lists';
export * from './payload';
export * from './reactions';
export * from './tags';
export * from './uiState';
