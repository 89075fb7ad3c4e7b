import type { ScreenProps } from '../../../shell/navigation/types';
import { ImageGalleryView } from './ImageGalleryView';

/** One picture by its address. */
export const ShowImage = ({ navigation, route: { params } }: ScreenProps<'ShowImage'>) => (
  <ImageGalleryView files={[{ url: params.urlImage, fileName: params.fileName ?? '', mime: '' }]} onClose={navigation.goBack} />
);
