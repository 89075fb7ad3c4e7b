export * from './messageStatus';
export * from './timeTurnOff';
export * from './threads';
export * from './userThreads';
export * from './threadMessages';
export * from './messages';
export * from './messengerApp';
