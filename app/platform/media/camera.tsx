import { CameraView as PhoneCamera } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { requestPermission, type Rationale } from '../permissions';
import type { PhotoEntry } from './photos';

export interface CameraHandle {
  /** `quality` lies between 0 and 1. Rejects while the camera is not ready. */
  capture: (quality: number) => Promise<PhotoEntry>;
}

export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  lens: 'back' | 'front';
  flash: 'on' | 'off';
  /** Shown when the phone asks for the camera again. */
  rationale?: Rationale;
  onReady?: (camera: { hasFlash: boolean }) => void;
  /** There is no camera, or no permission to use it. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The camera's preview. */
export function CameraView({ ref, lens, flash, rationale, onReady, onError, style }: CameraViewProps) {
  const camera = useRef<PhoneCamera>(null);
  const [allowed, setAllowed] = useState(false);
  useEffect(() => {
    void requestPermission('camera', rationale).then((granted) => (granted ? setAllowed(true) : onError?.()));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once, when the preview opens
  }, []);
  useImperativeHandle(ref, () => ({
    async capture(quality) {
      if (!camera.current) throw new Error('The camera is not ready');
      const { uri, width, height } = await camera.current.takePictureAsync({ quality, imageType: 'jpg' });
      return { type: 'image/jpeg', group_name: 'DCIM', image: { uri, width, height } };
    },
  }), []);
  if (!allowed) return <View style={style} />;
  return (
    <PhoneCamera
      ref={camera}
      facing={lens}
      flash={flash}
      onCameraReady={() => onReady?.({ hasFlash: true })}
      onMountError={onError}
      style={style}
    />
  );
}
