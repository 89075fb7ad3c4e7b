export * from './discussion';
export * from './entries';
export * from './entryRequests';
export * from './feedRequests';
export * from './lists';
