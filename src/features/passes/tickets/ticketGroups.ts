import type { TextId } from '@/core/language/textIds';
import type { TicketCarouselKind } from '@/features/passes/carousel/carouselItems';
import type { CarouselIndex } from '@/features/passes/carousel/profileSceneSlice';
import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

type TicketGroup = {
  /** Section name used in links. */
  section: MitVeloraSection;
  /** The server's name of the group. */
  displayGroup: string;
  labelId: TextId;
  itemType: TicketCarouselKind;
  indexName: CarouselIndex;
  detailsText?: TextId;
};

export const PACKAGE = 'PackageEntranceTourPass';
export const SINGLE_RIDE = 'SingleRideTicket';
export const TOUR_PASS = 'TourPass';

/** The ticket groups of the hub, in the order of the switch. */
export const ticketGroups = [
  {
    section: 'entranceTickets',
    displayGroup: 'EntranceTicket',
    labelId: 'TicketsAndTourpassEntranceTicketsLabel',
    itemType: 'ticket',
    indexName: 'ticketCarouselIndex',
  },
  {
    section: 'singleRideTickets',
    displayGroup: SINGLE_RIDE,
    labelId: 'TicketsAndTourpassSingleRideTicketsLabel',
    itemType: 'singleride',
    indexName: 'singleRideCarouselIndex',
  },
  {
    section: 'tourpass',
    displayGroup: TOUR_PASS,
    labelId: 'TicketsAndTourpassTourpassLabel',
    itemType: 'varira',
    indexName: 'variraCarouselIndex',
    detailsText: 'TicketsAndTourPassTourpassDetailsLabel',
  },
  {
    section: 'packages',
    displayGroup: PACKAGE,
    labelId: 'TicketsAndTourpassPackageLabel',
    itemType: 'digital',
    indexName: 'digitalPackageCarouselIndex',
    detailsText: 'TicketsAndTourPassPackageDetailsLabel',
  },
] as const satisfies readonly TicketGroup[];
