export * from './entries';
export * from './lists';
export * from './tags';
export * from './uiState';
