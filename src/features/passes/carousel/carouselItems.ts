import type { ProfileTicket } from '@/features/account/profile/assembleProfile';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

export type TicketItem = ProfileTicket & { isTicket: true };

/**
 * What can lie in a stack, by the flag that an item carries. The first flag of an item that stands
 * here tells which face it has.
 */
export type CarouselItems = {
  /** Without a holder. */
  isNewPass: CardCarouselItem;
  isPass: CardCarouselItem;
  isTicket: TicketItem;
  /** The tile that leads to more single rides. */
  isAddSingleRide: { isAddSingleRide: true };
  /** The tile that adds a card. */
  isAddPass: { isAddPass: true };
};

export type CarouselItem = CarouselItems[keyof CarouselItems];

/** The stacks of season cards, and those of tickets. */
type CardCarouselKind = 'pass-new' | 'pass' | 'pass-others';
export type TicketCarouselKind = 'ticket' | 'singleride' | 'varira' | 'digital';
export type CarouselKind = CardCarouselKind | TicketCarouselKind;

export const isCardCarousel = (kind: CarouselKind): kind is CardCarouselKind =>
  kind.startsWith('pass');

export const keyOfItem = (item: CarouselItem, index: number) =>
  'visualId' in item ? item.visualId : String(index);
