import 'fake-indexeddb/auto';

export * from './fileCopies.web';
