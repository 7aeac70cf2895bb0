import { scenes } from '@/navigation/scenes/scenes';

import {
  isCardCarousel,
  type CarouselItem,
  type CarouselKind,
  type TicketItem,
} from './carouselItems';

const isTicket = (item: CarouselItem): item is TicketItem => 'isTicket' in item;

/** Packages open a different screen, which lists their parts. */
const isPackage = ({ ticketType, displayGroup }: TicketItem) =>
  ticketType === 'Package' && displayGroup === 'PackageEntranceTourPass';

/** The details screen for a ticket, in which the user can swipe to the others of its stack. */
export function findTicketPages(
  item: CarouselItem,
  items: readonly CarouselItem[],
  kind: CarouselKind,
) {
  if (!isTicket(item) || isCardCarousel(kind)) return undefined;
  const hasParts = isPackage(item);
  const pages = items.filter(isTicket).filter((ticket) => isPackage(ticket) === hasParts);
  const index = pages.indexOf(item);
  return hasParts
    ? scenes.getDigitalPackageScene(pages, index)
    : scenes.getScannableFullScreenScene(pages, index, kind);
}
