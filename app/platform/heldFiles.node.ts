import 'fake-indexeddb/auto';

export * from './heldFiles.web';
