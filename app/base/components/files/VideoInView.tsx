import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { InlineVideoPlayer } from '../viewers/InlineVideoPlayer';
import { InViewWatcher } from './InViewWatcher';

/** Plays while all of it can be seen. */
export function VideoInView({ url, style }: { url: string; style: StyleProp<ViewStyle> }) {
  // The player acts on changes alone, so one that is in view from the start has to come into it as well.
  const [isInView, setInView] = useState(false);
  return (
    <InViewWatcher onChange={setInView}>
      <InlineVideoPlayer url={url} styleVideo={style} pausedVideo={isInView} />
    </InViewWatcher>
  );
}
