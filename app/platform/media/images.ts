import { prepareFile, type PreparedFile } from '../deviceFiles/files';

/** Makes a large picture smaller to send. A PNG of more than `conversionSize` bytes becomes a JPEG. */
export async function compressImage(file: PreparedFile, { quality = 0.7, conversionSize = 3_145_728 } = {}): Promise<PreparedFile> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const staysPng = file.type === 'image/png' && file.size <= conversionSize;
  const picture = await ImageManipulator.manipulate(file.uri).renderAsync();
  const { uri } = await picture.saveAsync({ compress: quality, format: staysPng ? SaveFormat.PNG : SaveFormat.JPEG });
  return prepareFile({ id: file.id, name: file.name, uri, type: staysPng ? 'image/png' : 'image/jpeg' });
}
