export * from './hostEvents.web';
