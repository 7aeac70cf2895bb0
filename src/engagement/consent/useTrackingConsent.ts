import { useEffect } from 'react';

import { isDev, isProduction } from '@/core/config/buildConfig';
import { consentPlatform } from '@/platform/consentPlatform';
import { crashReporting } from '@/platform/crashReporting';
import { trackingPermission } from '@/platform/trackingPermission';

import { trackingConsentService } from './trackingConsentService';

async function collectConsent() {
  consentPlatform.configure({ isChatty: isDev(), version: isProduction() ? 'latest' : 'preview' });
  await trackingConsentService.shouldShowConsent();
  // Only now: one question at a time.
  await trackingPermission.ask();
}

/** Settles at the start of the app what may be told about the visit; the start itself goes on. */
export function useTrackingConsent() {
  useEffect(() => {
    collectConsent().catch((error: Error) => crashReporting.recordError(error, 'Consent'));
  }, []);
}
