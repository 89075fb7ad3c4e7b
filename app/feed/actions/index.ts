export * from './attachments';
export * from './entries';
export * from './entryRequests';
export * from './feedRequests';
export * from './lists';
