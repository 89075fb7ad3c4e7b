import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './video';

export type { VideoHandle, VideoPlayerProps } from './video';

export function VideoPlayer({
  ref, url, paused = false, muted = false, repeat = false, controls = false, fit = 'contain', onLoad, onProgress, onEnd, onError, style,
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // Browsers refuse to start a sound that nobody asked for; it waits for a press then.
    if (paused) video.current?.pause();
    else void video.current?.play().catch(() => undefined);
  }, [paused, url]);
  const tellLoaded = useEffectEvent((duration: number) => onLoad?.(duration));
  useEffect(() => {
    const element = video.current;
    if (!element) return undefined;
    const loaded = () => tellLoaded(element.duration);
    // A file that is at hand may be read before anybody listens.
    if (element.readyState >= element.HAVE_METADATA) loaded();
    element.addEventListener('loadedmetadata', loaded);
    return () => element.removeEventListener('loadedmetadata', loaded);
  }, [url]);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }), []);
  return (
    <View style={style}>
      <video
        ref={video}
        src={url}
        muted={muted}
        loop={repeat}
        controls={controls}
        playsInline
        onTimeUpdate={({ currentTarget }) => onProgress?.(currentTarget.currentTime)}
        onEnded={onEnd}
        onError={onError}
        style={{ width: '100%', height: '100%', objectFit: fit }}
      />
    </View>
  );
}
