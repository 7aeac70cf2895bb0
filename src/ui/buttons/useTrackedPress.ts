import { useCallback } from 'react';

import { trackingServices } from '@/engagement/tracking/trackingServices';

/** What is told about a press: usually `CTAname` and `CTAdestination`. */
export type TrackValues = Record<string, unknown>;

/** Tells of a press before it does its work; without values nothing is told. */
export const useTrackedPress = (onPress?: () => unknown, trackValues?: TrackValues) =>
  useCallback(() => {
    if (trackValues && Object.keys(trackValues).length > 0) {
      trackingServices.trackCTA('CTA clicked', trackValues);
    }
    onPress?.();
  }, [onPress, trackValues]);
