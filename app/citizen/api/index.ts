export * from './geocoding';
