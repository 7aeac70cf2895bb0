import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { sharePicture } from '@/platform/sharePicture';

/** So long the page takes to put on what is shared. */
const DRESSING = 100;

/** Gives away a ticket as a picture; while `sharing`, the page looks as the picture shall. */
export function useShareTicket(name = '') {
  const getText = useGetText();
  const page = useRef<View>(null);
  const [sharing, setSharing] = useState(false);

  const share = useEffectEvent(async () => {
    try {
      const message = getText('SingleRideShareMessage');
      const title = getText('SingleRideShareTitle').toUpperCase();
      if (page.current && (await sharePicture(page.current, { message, title }))) {
        trackingServices.trackSingleRideShare(name);
      }
    } catch (error) {
      console.log('share ticket', error);
    }
    setSharing(false);
  });
  useEffect(() => {
    if (!sharing) return;
    const timer = setTimeout(() => void share(), DRESSING);
    return () => clearTimeout(timer);
  }, [sharing]);
  return { page, sharing, share: () => setSharing(true) };
}
