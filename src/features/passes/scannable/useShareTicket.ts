import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { View } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { whileDialogIsOpen } from '@/core/interruptions/interruptions';
import { useGetText } from '@/core/language/useGetText';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { sharePicture } from '@/platform/sharePicture';

/** Time for the page to render in its shared form before it is captured. */
const RENDER_DELAY_MS = 100;

/** Shares a ticket as a picture. While `sharing` is true, render the page as in the picture. */
export function useShareTicket(name = '') {
  const getText = useGetText();
  const page = useRef<View>(null);
  const [sharing, setSharing] = useState(false);

  const share = useEffectEvent(async () => {
    try {
      const message = getText('SingleRideShareMessage');
      const title = getText('SingleRideShareTitle').toUpperCase();
      const sheet = page.current && sharePicture(page.current, { message, title });
      if (sheet && (await whileDialogIsOpen(sheet))) trackingServices.trackSingleRideShare(name);
    } catch (error) {
      console.log('share ticket', error);
      void showAlert({ text: 'ShareTicketFailed' });
    }
    setSharing(false);
  });
  useEffect(() => {
    if (!sharing) return;
    const timer = setTimeout(() => void share(), RENDER_DELAY_MS);
    return () => clearTimeout(timer);
  }, [sharing]);
  return { page, sharing, share: () => setSharing(true) };
}
