/** The visitor's answer for one service. */
export type Consent = { templateId: string; status: boolean };

type ConsentStatus = {
  /** Whether the visitor must be asked. */
  shouldCollectConsent: boolean;
  consents?: readonly Consent[];
};

/** The service that asks visitors for their consents and keeps the answers. */
export type ConsentPlatform = {
  configure: (options: { isChatty: boolean; version: 'latest' | 'preview' }) => void;
  /** Undefined in a build without the service. */
  getStatus: () => Promise<ConsentStatus | undefined>;
  /** Shows the consent question. */
  showFirstLayer: () => Promise<readonly Consent[]>;
  /** Shows one switch for each service. */
  showSecondLayer: () => Promise<readonly Consent[]>;
};
