export * from './calendar';
export * from './feedbackPoints';
export * from './mapPoints';
export * from './translation';
export * from './weather';
