export * from './avatarUrl';
export * from './companyConfig';
export * from './departments';
export * from './groups';
export * from './json';
export * from './lists';
export * from './tags';
