/** The services that need the visitor's consent, with their ids in the consent platform. */
export const consentServices = {
  analytics: 'diWdt4yLB',
  advertising: 'GqhZxB-iiydzEk',
  performance: '2rhWushaj',
  facebook: 'ocv9HNX_g',
  adobe: 'BJf5EjOi-X',
} as const;

export type ConsentService = keyof typeof consentServices;
