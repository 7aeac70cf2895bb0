import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

/** The categories of the account hub, and the sections by which links reach them and their parts. */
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

/** The category that holds a section; none for a section that nobody knows. */
export const findHubCategory = (section: string) =>
  (Object.keys(hubSections) as HubCategoryKey[]).find((key) =>
    (hubSections[key] as readonly string[]).includes(section),
  );
