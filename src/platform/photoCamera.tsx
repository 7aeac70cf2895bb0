import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { PhotoCamera as Type } from './photoCamera.types';

export const PhotoCamera: Type = ({ ref, onReady }) => {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async () => (await camera.current?.takePictureAsync({ quality: 0.8 }))?.uri,
  }));
  return (
    <CameraView
      ref={camera}
      mute
      facing="front"
      flash="on"
      // Android may show its white flash after the screen has closed, and then the app stays white.
      animateShutter={false}
      style={StyleSheet.absoluteFill}
      onCameraReady={onReady}
    />
  );
};
