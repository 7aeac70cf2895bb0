import { scenes } from '@/navigation/scenes/scenes';

import {
  isCardCarousel,
  type CarouselItem,
  type CarouselKind,
  type TicketItem,
} from './carouselItems';

const isTicket = (item: CarouselItem): item is TicketItem => 'isTicket' in item;

/** A package has pages of its own, with its parts. */
const isPackage = ({ ticketType, displayGroup }: TicketItem) =>
  ticketType === 'Package' && displayGroup === 'PackageEntranceTourPass';

/** The pages of a ticket and its neighbours in the stack, open at that ticket. */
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
