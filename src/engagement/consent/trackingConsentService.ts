import { isDev, isProduction } from '@/core/config/buildConfig';
import { whenNotOccupied, whileDialogIsOpen } from '@/core/interruptions/interruptions';
import { consentPlatform } from '@/platform/consentPlatform';
import { crashReporting } from '@/platform/crashReporting';
import { perRun } from '@/platform/perRun';

import { applyConsents } from './applyConsents';

const record = (name: string) => (error: unknown) => {
  crashReporting.recordError(error, name);
  return undefined;
};

const configure = () =>
  consentPlatform.configure({ isChatty: isDev(), version: isProduction() ? 'latest' : 'preview' });

const readStatus = () =>
  consentPlatform.getStatus().catch(record('Error getting Usercentrics status'));

async function askOrApply() {
  let status = await readStatus();
  if (status?.shouldCollectConsent) {
    // On a bad connection, the visitor may already show a ticket.
    await whenNotOccupied();
    // The visitor may have answered in another window of the app, which Android has created meanwhile.
    status = await readStatus();
  }
  if (status?.shouldCollectConsent) {
    applyConsents(await whileDialogIsOpen(consentPlatform.showFirstLayer()));
  } else if (status?.consents) applyConsents(status.consents);
}

/** After a first start without a connection, the SDK stays unusable until it is configured again. */
async function retryStatus() {
  configure();
  return readStatus();
}

async function showChoices() {
  if ((await readStatus()) ?? (await retryStatus()))
    applyConsents(await whileDialogIsOpen(consentPlatform.showSecondLayer()));
  else crashReporting.log('Error: Usercentrics is not ready');
}

const thisRun = perRun<{
  /** Prevents a second dialog when the button is tapped twice. */
  openChoices?: Promise<void>;
}>(() => ({}));

/** The visitor's consent to tracking. These functions never reject. */
export const trackingConsentService = {
  /** Must be called before the other functions. */
  configure,
  /** Asks for consent when the visitor has not answered yet; otherwise applies the saved answers. */
  shouldShowConsent: () => askOrApply().catch(record('Error determine should show consent')),
  /** Opens the dialog with one switch for each service. */
  showConsentOverlay: () => {
    const run = thisRun();
    return (run.openChoices ??= showChoices()
      .catch(record('Error showing Usercentrics modal'))
      .finally(() => (run.openChoices = undefined)));
  },
};
