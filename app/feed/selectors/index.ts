export * from './entries';
export * from './lists';
export * from './payload';
export * from './tags';
export * from './uiState';
