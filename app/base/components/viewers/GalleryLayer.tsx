import type { ComponentProps } from 'react';
import { ModalLayer } from '../layers/ModalLayer';
import { ImageGalleryView } from './ImageGalleryView';

/** The gallery where no navigator has a route for it. */
export const GalleryLayer = (props: ComponentProps<typeof ImageGalleryView>) => (
  <ModalLayer label="Ảnh" onRequestClose={props.onClose}>
    <ImageGalleryView {...props} />
  </ModalLayer>
);
