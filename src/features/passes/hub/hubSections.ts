import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

/** The categories of the account hub. A link names one by its first section, or a part of it. */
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

/** The category that a section belongs to; none for an unknown section. */
export const findHubCategory = (section: string) =>
  (Object.keys(hubSections) as HubCategoryKey[]).find((key) =>
    (hubSections[key] as readonly string[]).includes(section),
  );
