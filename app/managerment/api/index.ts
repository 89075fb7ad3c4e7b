export * from './mapPoints';
export * from './schedule';
export * from './translation';
export * from './weather';
