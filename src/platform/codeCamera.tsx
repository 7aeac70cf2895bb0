import { Camera, CameraView } from 'expo-camera';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { CodeCamera as Type, GetCameraState } from './codeCamera.types';

const names = { qr: 'qr', 'code-128': 'code128' } as const;

/** The camera reports one code at a time. Codes within this time are reported together. */
const COLLECT_CODES_MS = 150;

export const CodeCamera: Type = ({ codeTypes, onCodes, onMissing }) => {
  const found = useRef(new Set<string>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = useRef(onCodes);
  useEffect(() => {
    report.current = onCodes;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const collect = (code: string) => {
    if (!found.current.size) {
      timer.current = setTimeout(() => {
        const codes = [...found.current];
        found.current.clear();
        report.current(codes);
      }, COLLECT_CODES_MS);
    }
    found.current.add(code);
  };
  return (
    <CameraView
      facing="back"
      mute
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={{ barcodeTypes: codeTypes.map((type) => names[type]) }}
      // Android reports an unreadable code as this word.
      onBarcodeScanned={({ data }) => collect(data === 'null' ? '' : (data ?? ''))}
      onMountError={onMissing}
    />
  );
};

export const getCameraState: GetCameraState = async () =>
  (await Camera.getCameraPermissionsAsync()).granted ? 'ready' : 'notAllowed';
