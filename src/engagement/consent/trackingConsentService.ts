import { consentPlatform } from '@/platform/consentPlatform';
import { crashReporting } from '@/platform/crashReporting';

import { applyConsents } from './applyConsents';

const record = (name: string) => (error: unknown) => {
  const known = error instanceof Error ? error : new Error(String(error));
  crashReporting.recordError(known, name);
  return undefined;
};

const readStatus = () =>
  consentPlatform.getStatus().catch(record('Error getting Usercentrics status'));

async function askOrApply() {
  const status = await readStatus();
  if (status?.shouldCollectConsent) applyConsents(await consentPlatform.showFirstLayer());
  else if (status?.consents) applyConsents(status.consents);
}

async function showChoices() {
  if (await readStatus()) applyConsents(await consentPlatform.showSecondLayer());
  else crashReporting.log('Error: Usercentrics is not ready');
}

/** A second tap finds the choices open. */
let openChoices: Promise<void> | undefined;

/** What the visitor lets the app tell about a visit. No member ever fails. */
export const trackingConsentService = {
  /** Asks who has not been asked, and else puts the kept answers into force. */
  shouldShowConsent: () => askOrApply().catch(record('Error determine should show consent')),
  /** Opens the single choices. */
  showConsentOverlay: () =>
    (openChoices ??= showChoices()
      .catch(record('Error showing Usercentrics modal'))
      .finally(() => (openChoices = undefined))),
};
