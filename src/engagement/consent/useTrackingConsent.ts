import { useEffect } from 'react';

import { crashReporting } from '@/platform/crashReporting';
import { trackingPermission } from '@/platform/trackingPermission';

import { trackingConsentService } from './trackingConsentService';

async function collectConsent() {
  trackingConsentService.configure();
  await trackingConsentService.shouldShowConsent();
  // After the consent dialog, so that only one question is open at a time.
  await trackingPermission.ask();
}

/** Asks for consent when the app starts. The start does not wait for the answer. */
export function useTrackingConsent() {
  useEffect(() => {
    collectConsent().catch((error: unknown) => crashReporting.recordError(error, 'Consent'));
  }, []);
}
