export * from './entries';
export * from './lists';
