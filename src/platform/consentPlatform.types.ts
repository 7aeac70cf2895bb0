/** The visitor's answer for one service, by the platform's id of it. */
export type Consent = { templateId: string; status: boolean };

type ConsentStatus = {
  /** The visitor has to be asked. */
  shouldCollectConsent: boolean;
  consents?: readonly Consent[];
};

/** The service that asks visitors for their consents and keeps the answers. */
export type ConsentPlatform = {
  configure: (options: { isChatty: boolean; version: 'latest' | 'preview' }) => void;
  /** Nothing in a build without the service. */
  getStatus: () => Promise<ConsentStatus | undefined>;
  /** The question itself. */
  showFirstLayer: () => Promise<readonly Consent[]>;
  /** The single choices. */
  showSecondLayer: () => Promise<readonly Consent[]>;
};
