import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

/** Sections of each category in the account hub. The first one means the whole category. */
const hubSections = {
  VeloraCards: ['veloraCards', 'newCards', 'myCards', 'otherCards'],
  TourPhotos: ['tourPhotos'],
  TicketsAndTourpass: [
    'ticketsAndTourpass',
    'entranceTickets',
    'singleRideTickets',
    'tourpass',
    'packages',
  ],
} as const satisfies Record<string, readonly MitVeloraSection[]>;

export type HubCategoryKey = keyof typeof hubSections;

export const isWholeCategory = (section: string) =>
  Object.values(hubSections).some(([whole]) => whole === section);

/** The category of a section. Undefined for an unknown section. */
export const findHubCategory = (section: string) =>
  (Object.keys(hubSections) as HubCategoryKey[]).find((key) =>
    (hubSections[key] as readonly string[]).includes(section),
  );
