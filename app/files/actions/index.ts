export * from './attachments';
export * from './upload';
