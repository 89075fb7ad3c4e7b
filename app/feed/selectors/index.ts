export * from './comments';
export * from './entries';
export * from './lists';
export * from './reactions';
export * from './tags';
export * from './uiState';
