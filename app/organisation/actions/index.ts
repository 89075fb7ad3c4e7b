export * from './apps';
export * from './companies';
export * from './departmentRequests';
export * from './departments';
export * from './groups';
export * from './members';
export * from './trees';
export * from './users';
