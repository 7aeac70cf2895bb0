import { useRef } from 'react';

import { isDev } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { dynamicLinkOrigins } from '@/navigation/links/linkConfig';
import { getQueryValue } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { navigationService } from '@/navigation/navigationService';
import { QrScanner } from '@/ui/scanner/QrScanner';
import { useCameraPermission } from '@/ui/scanner/useCameraPermission';

/** Reads the link from the code at a ride. Links of the park open a page of the app. */
function readRideCode(code: string): string | undefined {
  // Not every link is a web address: "https://app:801|{id}" opens a page of the app.
  if (!code.startsWith('http')) return undefined;
  const site = parseWebUrl(code);
  const page = getQueryValue(code, 'page');
  const id = getQueryValue(code, 'id');
  const isOwn = site?.protocol === 'https:' && dynamicLinkOrigins.includes(site.origin);
  return isOwn && page && id ? `app:${page}|${id}` : code;
}

/** Scans the code at a ride and opens its link. */
export function RideQRScanScene() {
  const dispatch = useAppDispatch();
  const isDone = useRef(false);
  const isAsking = useCameraPermission() === undefined;

  const follow = (code: string) => {
    if (isDone.current) return;
    isDone.current = true;
    navigationService.removeFromFlow(['RIDE_QR_SCAN']);
    const link = readRideCode(code);
    if (link) dispatch(rawLinkRequest(link));
  };
  return (
    <QrScanner
      qrLegit
      isAsking={isAsking}
      titleId="MitVeloraAlertAddSingleRideTitle"
      onQr={follow}
      onTestQr={(typed) => {
        if (isDev() && typed) follow(typed);
      }}
    />
  );
}
