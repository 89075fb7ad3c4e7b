import { useEffect, useEffectEvent } from 'react';
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- here it gets a way out of what can't be drawn
import { ModalLayer as Layer, type ModalLayerProps } from '../../../platform/layers/modalLayer';
import { onLink } from '../../../platform/links/openAddress';
import { Contained } from '../Contained';

/** Covers the window that it is drawn in, and keeps everything below out of reach. */
export function ModalLayer({ children, staysOpen = false, ...layer }: ModalLayerProps & { staysOpen?: boolean | undefined }) {
  // What a link or a notification leads to opens below. What somebody writes here would be lost.
  const follow = useEffectEvent(() => staysOpen || layer.onRequestClose());
  useEffect(() => onLink(() => void follow()), []);
  return <Layer {...layer}><Contained onBack={layer.onRequestClose}>{children}</Contained></Layer>;
}
