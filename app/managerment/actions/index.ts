export * from './translation';
export * from './weather';
