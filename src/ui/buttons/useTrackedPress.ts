import { useCallback } from 'react';

import { trackingServices } from '@/engagement/tracking/trackingServices';

/** What the tracking services get about a press: usually `CTAname` and `CTAdestination`. */
export type TrackValues = Record<string, unknown>;

/** Tracks a press and then runs `onPress`. Without values nothing is tracked. */
export const useTrackedPress = (onPress?: () => unknown, trackValues?: TrackValues) =>
  useCallback(() => {
    if (trackValues && Object.keys(trackValues).length > 0) {
      trackingServices.trackCTA('CTA clicked', trackValues);
    }
    onPress?.();
  }, [onPress, trackValues]);
