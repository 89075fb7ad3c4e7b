// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- here it gets a way out of what can't be drawn
import { ModalLayer as Layer, type ModalLayerProps } from '../../platform/modalLayer';
import { Contained } from './Contained';

/** Covers the window that it is drawn in, and keeps everything below out of reach. */
export const ModalLayer = ({ children, ...layer }: ModalLayerProps) => (
  <Layer {...layer}><Contained onBack={layer.onRequestClose}>{children}</Contained></Layer>
);
