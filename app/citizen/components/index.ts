export * from './ImageBackGround';
