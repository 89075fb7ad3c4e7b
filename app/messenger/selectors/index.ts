export * from './covers';
export * from './messageStatus';
export * from './timeTurnOff';
