import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

export type TicketItem = ProfileTicket & { isTicket: true };

/** The types of items in a stack, by the flag that marks each type. */
export type CarouselItems = {
  /** A card without a holder. */
  isNewPass: CardCarouselItem;
  isPass: CardCarouselItem;
  isTicket: TicketItem;
  /** The tile that sells more single ride tickets. */
  isAddSingleRide: { isAddSingleRide: true };
  /** The tile that adds a card. */
  isAddPass: { isAddPass: true };
};

export type CarouselItem = CarouselItems[keyof CarouselItems];

/** Stacks that contain season cards. */
type CardCarouselKind = 'pass-new' | 'pass' | 'pass-others';
export type TicketCarouselKind = 'ticket' | 'singleride' | 'varira' | 'digital';
export type CarouselKind = CardCarouselKind | TicketCarouselKind;

export const isCardCarousel = (kind: CarouselKind): kind is CardCarouselKind =>
  kind.startsWith('pass');

export const keyOfItem = (item: CarouselItem, index: number) =>
  'visualId' in item ? item.visualId : String(index);
