export * from './messageStatus';
export * from './timeTurnOff';
