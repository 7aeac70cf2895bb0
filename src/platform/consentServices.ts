/** The services that need the visitor's consent, by the consent platform's ids of them. */
export const consentServices = {
  analytics: 'diWdt4yLB',
  advertising: 'GqhZxB-iiydzEk',
  performance: '2rhWushaj',
  facebook: 'ocv9HNX_g',
  adobe: 'BJf5EjOi-X',
} as const;

export type ConsentService = keyof typeof consentServices;
