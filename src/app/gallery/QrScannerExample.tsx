import { useEffect, useState } from 'react';

import { requestCameraPermission } from '@/core/alerts/devicePermissions';
import { QrScanner } from '@/ui/scanner/QrScanner';

/** Accepts codes that contain a number and refuses all others. */
export function QrScannerExample() {
  const [isAsked, setIsAsked] = useState(false);
  const [code, setCode] = useState<string>();
  useEffect(() => {
    void requestCameraPermission().then(() => setIsAsked(true));
  }, []);
  if (!isAsked) return null;

  const isLegit = code === undefined || /\d/.test(code);
  const result = isLegit ? `Du scannede: ${code}` : 'Den kode kender vi ikke.';
  return (
    <QrScanner
      titleId="VIEW_HEADER_SCAN_SEASON_PASS"
      qrLegit={isLegit}
      qrMessage={code === undefined ? 'Hold kameraet hen over koden.' : result}
      skipButtonText="Spring over"
      skipMethod={() => setCode(undefined)}
      onQr={setCode}
      onTestQr={(typed = 'test 1') => setCode(typed)}
    />
  );
}
