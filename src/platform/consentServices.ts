/**
 * The services that need the visitor's consent, with their ids in the consent platform. The platform's
 * settings must contain each of them: a service that it does not ask about stays off.
 */
export const consentServices = {
  analytics: 'diWdt4yLB',
  advertising: 'GqhZxB-iiydzEk',
  performance: '2rhWushaj',
  facebook: 'ocv9HNX_g',
  adobe: 'BJf5EjOi-X',
  crashReports: 'cE0B0wy4Z',
} as const;

export type ConsentService = keyof typeof consentServices;
