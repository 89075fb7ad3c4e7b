<<<<<<< HEAD
export * from './audience';
export * from './collections';
export * from './commentDraft';
export * from './commentRequests';
export * from './comments';
=======
export * from './announcements';
>>>>>>> entries
export * from './discussion';
export * from './entries';
export * from './entryFollow';
export * from './entryRequests';
export * from './entryState';
export * from './feedRequests';
export * from './history';
export * from './homeNews';
export * from './lists';
<<<<<<< HEAD
export * from './notifications';
export * from './pages';
export * from './pageSettings';
=======
export * from './payloads';
>>>>>>> entries
export * from './pins';
export * from './reactionRequests';
export * from './reactions';
export * from './saves';
export * from './tags';
export * from './uiState';
