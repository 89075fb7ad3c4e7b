export * from './colors';
export * from './fontSizes';
export * from './palettes';
export * from './pictures';
export * from './theme';
