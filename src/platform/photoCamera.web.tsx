import { useEffect, useEffectEvent, useImperativeHandle, useRef, type CSSProperties } from 'react';

import type { PhotoCamera as Type } from './photoCamera.types';

/** Lets the visitor choose a picture when there is no camera. */
function choosePicture() {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.capture = 'user';
  return new Promise<string | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0] && URL.createObjectURL(input.files[0]));
    input.oncancel = () => resolve(undefined);
    input.click();
  });
}

function copyFrame(video: HTMLVideoElement) {
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return canvas.toDataURL('image/jpeg', 0.8);
}

export const PhotoCamera: Type = ({ ref, onReady }) => {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    takePhoto: async () => (video.current?.videoWidth ? copyFrame(video.current) : choosePicture()),
  }));
  const setReady = useEffectEvent(onReady);
  useEffect(() => {
    setReady();
    let isOpen = true;
    let close = () => {};
    const open = async (picture: HTMLVideoElement) => {
      const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'user' } });
      close = () => stream.getTracks().forEach((track) => track.stop());
      if (!isOpen) return close();
      picture.srcObject = stream;
      await picture.play();
    };
    // Without a camera the visitor chooses a picture instead.
    if (video.current) open(video.current).catch(() => {});
    return () => {
      isOpen = false;
      close();
    };
  }, []);
  return <video ref={video} muted playsInline aria-hidden style={mirror} />;
};

const mirror: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  transform: 'scaleX(-1)',
};
