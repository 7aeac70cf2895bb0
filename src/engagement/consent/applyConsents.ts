import { persistentStorage } from '@/core/storage/persistentStorage';
import { adobe } from '@/platform/adobe';
import type { Consent } from '@/platform/consentPlatform.types';
import { consentServices, type ConsentService } from '@/platform/consentServices';
import { crashReporting } from '@/platform/crashReporting';
import { facebookEvents } from '@/platform/facebookEvents';
import { firebase } from '@/platform/firebase';
import { httpMetrics } from '@/platform/httpMetrics';

type Row = { apply: (isAllowed: boolean) => unknown; failure: string };

/** What each consent turns on or off, and the name of its failure in crash reports. */
const rows: Record<ConsentService, Row> = {
  analytics: { apply: firebase.allowAnalytics, failure: 'Error setting firebase analytics' },
  advertising: {
    apply: firebase.allowAdvertising,
    failure: 'Error setting firebase analytics advertising consents',
  },
  performance: { apply: httpMetrics.allow, failure: 'Error setting performance monitoring' },
  facebook: {
    apply: async (isAllowed) => {
      const { isFacebookSDKConsentEnabled: stored } = persistentStorage;
      const wasAllowed = await stored.getPromise();
      stored.set(isAllowed);
      // On Android the SDK remembers an earlier consent, and logs events whenever the app starts.
      if (isAllowed || wasAllowed) facebookEvents.allow(isAllowed);
    },
    failure: 'Error setting Facebook SDK',
  },
  adobe: { apply: adobe.allow, failure: 'Error setting Adobe SDK' },
  crashReports: { apply: crashReporting.allow, failure: 'Error setting crash reporting' },
};

const services = Object.keys(rows) as ConsentService[];

/** Services that the app cannot turn off, such as the consent platform itself. */
const withoutSwitch = ['H1Vl5NidjWX', 'ecngP6eEs', 'S1pcEj_jZX'];

async function apply({ apply: run, failure }: Row, isAllowed: boolean) {
  try {
    await run(isAllowed);
  } catch (error) {
    crashReporting.recordError(error, failure);
  }
}

/** Applies every consent to its SDK, all at the same time. */
export function applyConsents(consents: readonly Consent[]) {
  for (const { templateId, status } of consents) {
    const service = services.find((name) => consentServices[name] === templateId);
    if (service) void apply(rows[service], status);
    else if (!withoutSwitch.includes(templateId)) {
      crashReporting.log(`Usercentrics service was not caught: ${templateId}`);
    }
  }
}
