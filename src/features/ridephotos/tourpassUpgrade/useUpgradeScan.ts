import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { isDev } from '@/core/config/buildConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { haptics } from '@/platform/haptics';

import { getApplicableEntitlementOptionsRequest } from './tourpassUpgradeActions';
import { removeTourPassEntitlementIds, tourpassUpgradeSelector } from './tourpassUpgradeSlice';
import { UPGRADE_INFO } from './upgradeInfo';

const LENGTH = 18;
const PAUSE = 5000;
const REFUSED_FOR = 1000;
/** What a tap reads in a development build. */
const TEST_CODE = '300700003113000018';

/** Asks the park about one pass after the other, and opens the upgrades of the first that has any. */
export function useUpgradeScan() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [code, setCode] = useState('');
  const [isRefused, setIsRefused] = useState(false);
  const last = useRef(-PAUSE);
  const isBusy = useRef(false);
  const options = useAppSelector(tourpassUpgradeSelector.getAnswer(code));
  const error = useAppSelector(tourpassUpgradeSelector.getScanError);

  // Ready for the next pass after a failure, and for whoever comes back.
  useEffect(() => {
    setCode('');
    last.current = -PAUSE;
    isBusy.current = false;
  }, [error, isFocused]);

  useEffect(() => {
    if (!isBusy.current || !options) return;
    isBusy.current = false;
    if (options.length === 0) {
      setIsRefused(true);
      return;
    }
    trackingServices.trackQRScanHQF3();
    dispatch(appLinkRequest(mitVeloraScenes.getTourpassUpgradeScene(code), UPGRADE_INFO));
  }, [code, dispatch, options]);

  useEffect(() => {
    if (!isRefused) return;
    const timer = setTimeout(() => setIsRefused(false), REFUSED_FOR);
    return () => clearTimeout(timer);
  }, [isRefused]);

  const scan = (scanned: string) => {
    if (scanned.length !== LENGTH || isBusy.current || Date.now() - last.current < PAUSE) return;
    last.current = Date.now();
    isBusy.current = true;
    // What an earlier scan has brought is no answer to this one.
    dispatch(removeTourPassEntitlementIds(scanned));
    setCode(scanned);
    dispatch(getApplicableEntitlementOptionsRequest(scanned));
    haptics.buzz();
  };
  const test = (typed = TEST_CODE) => {
    if (isDev()) scan(typed);
  };
  return { scan, test, isRefused };
}
