import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { CameraViewProps } from './camera';
import { rememberPhoto } from './photos.web';

export type { CameraHandle, CameraViewProps } from './camera';

const FACING = { back: 'environment', front: 'user' };
// The constraint exists where there is a flash; the page's types don't know it.
const torch = (isOn: boolean) => ({ advanced: [{ torch: isOn } as MediaTrackConstraintSet] });

/** The camera's preview. */
export function CameraView({ ref, lens, flash, onReady, onError, style }: CameraViewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const track = useRef<MediaStreamTrack>(undefined);
  const fail = useEffectEvent(() => onError?.());
  const show = useEffectEvent(async (stream: MediaStream) => {
    video.current!.srcObject = stream;
    track.current = stream.getVideoTracks()[0];
    // The camera was unplugged, or may no longer be used: what is shown is black, and so would photos be.
    track.current?.addEventListener('ended', () => fail());
    await video.current!.play();
    onReady?.({ hasFlash: 'torch' in (track.current?.getCapabilities?.() ?? {}) });
  });

  useEffect(() => {
    let isShown = true;
    const opening = openCamera(FACING[lens]);
    opening.then((stream) => (isShown ? show(stream) : undefined)).catch(() => isShown && fail());
    return () => {
      isShown = false;
      void opening.then((stream) => stream.getTracks().forEach((each) => each.stop()), () => undefined);
    };
  }, [lens]);
  useEffect(() => void track.current?.applyConstraints(torch(flash === 'on')).catch(() => undefined), [flash]);

  useImperativeHandle(ref, () => ({
    async capture(quality) {
      const { videoWidth: width, videoHeight: height } = video.current!;
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      canvas.getContext('2d')!.drawImage(video.current!, 0, 0);
      const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
      if (!picture) throw new Error('The camera is not ready');
      const photo = { type: picture.type, group_name: 'DCIM', image: { uri: URL.createObjectURL(picture), width, height } };
      rememberPhoto(photo);
      return photo;
    },
  }), []);
  // A view of oneself is expected to be a mirror.
  const transform = lens === 'front' ? 'scaleX(-1)' : 'none';
  return (
    <View style={style}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover', transform }} />
    </View>
  );
}

const openCamera = async (facingMode: string) =>
  navigator.mediaDevices.getUserMedia({ video: { facingMode, width: { ideal: 1920 }, height: { ideal: 1440 } } });
