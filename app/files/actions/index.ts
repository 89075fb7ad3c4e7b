export * from './attachments';
export * from './documents';
export * from './upload';
