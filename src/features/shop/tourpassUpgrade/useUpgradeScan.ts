import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { isDev } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { haptics } from '@/platform/haptics';

import {
  getApplicableEntitlementOptionsRequest,
  removeTourPassEntitlementIds,
} from './tourpassUpgradeActions';
import { tourpassUpgradeSelector } from './tourpassUpgradeSlice';
import { UPGRADE_INFO } from './upgradeInfo';

const PASS_NUMBER_LENGTH = 18;
const SCAN_PAUSE_MS = 5000;
/** How long the scanner says why it refuses a code. */
const REFUSAL_SHOWN_MS = 3000;
/** A tap on the camera picture scans this code in a development build. */
const TEST_CODE = '300700003113000018';

/** Loads the upgrades of each scanned pass and opens them when there are any. */
export function useUpgradeScan() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [code, setCode] = useState('');
  const [refusalId, setRefusalId] = useState<TextId>();
  const lastScan = useRef(-SCAN_PAUSE_MS);
  const isBusy = useRef(false);
  const options = useAppSelector(tourpassUpgradeSelector.getAnswer(code));
  const error = useAppSelector(tourpassUpgradeSelector.getScanError);

  // Allows the next scan after a failure and when the user returns to the scanner.
  useEffect(() => {
    setCode('');
    lastScan.current = -SCAN_PAUSE_MS;
    isBusy.current = false;
  }, [error, isFocused]);

  useEffect(() => {
    if (!isBusy.current || !options) return;
    isBusy.current = false;
    if (options.length === 0) {
      setRefusalId('TourPassNoUpgrades');
      return;
    }
    trackingServices.trackQRScanHQF3();
    dispatch(appLinkRequest(mitVeloraScenes.getTourpassUpgradeScene(code), UPGRADE_INFO));
  }, [code, dispatch, options]);

  useEffect(() => {
    if (!refusalId) return;
    const timer = setTimeout(() => setRefusalId(undefined), REFUSAL_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [refusalId]);

  const scan = (scanned: string) => {
    if (isBusy.current) return;
    if (scanned.length !== PASS_NUMBER_LENGTH) return setRefusalId('NoWristbandCode');
    if (Date.now() - lastScan.current < SCAN_PAUSE_MS) return;
    lastScan.current = Date.now();
    isBusy.current = true;
    // Removes the answer to an earlier scan of the same pass.
    dispatch(removeTourPassEntitlementIds(scanned));
    setCode(scanned);
    dispatch(getApplicableEntitlementOptionsRequest(scanned));
    haptics.buzz();
  };
  const test = (typed = TEST_CODE) => {
    if (isDev()) scan(typed);
  };
  return { scan, test, refusalId };
}
