import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import { useEffect, useRef, type CSSProperties } from 'react';

import type { CodeCamera as Type, CodeType, GetCameraState } from './codeCamera.types';

/* eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro packages the file where it is required. */
const decoder: string = require('zxing-wasm/reader/zxing_reader.wasm');
prepareZXingModule({ overrides: { locateFile: () => decoder } });

const formats = { qr: 'qr_code', 'code-128': 'code_128' } as const;
const SCAN_INTERVAL_MS = 200;

const pause = () => new Promise((resolve) => setTimeout(resolve, SCAN_INTERVAL_MS));

async function openCamera(video: HTMLVideoElement) {
  const stream = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment' },
  });
  video.srcObject = stream;
  await video.play();
  return () => stream.getTracks().forEach((track) => track.stop());
}

export const CodeCamera: Type = ({ codeTypes, onCodes, onMissing }) => {
  const video = useRef<HTMLVideoElement>(null);
  const report = useRef({ onCodes, onMissing });
  useEffect(() => {
    report.current = { onCodes, onMissing };
  });

  const types = codeTypes.join();
  useEffect(() => {
    let isOpen = true;
    let close = () => {};
    const watch = async (picture: HTMLVideoElement) => {
      close = await openCamera(picture);
      const wanted = types.split(',').map((type) => formats[type as CodeType]);
      const detector = new BarcodeDetector({ formats: wanted });
      while (isOpen) {
        const codes = await detector.detect(picture);
        if (isOpen && codes.length) report.current.onCodes(codes.map(({ rawValue }) => rawValue));
        await pause();
      }
    };
    if (video.current) {
      watch(video.current)
        .catch(() => isOpen && report.current.onMissing())
        .finally(() => close());
    }
    return () => {
      isOpen = false;
      close();
    };
  }, [types]);

  return <video ref={video} muted playsInline aria-hidden style={fill} />;
};

const fill: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};

export const getCameraState: GetCameraState = async () => {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  if (!devices.some(({ kind }) => kind === 'videoinput')) return 'missing';
  const permission = await navigator.permissions
    .query({ name: 'camera' as PermissionName })
    .catch(() => undefined);
  // Some browsers cannot say; they ask for permission when the camera opens.
  return !permission || permission.state === 'granted' ? 'ready' : 'notAllowed';
};
