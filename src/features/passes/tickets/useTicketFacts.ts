import { useGetText } from '@/core/language/useGetText';
import type { AppState } from '@/core/store/appState';
import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { letsInAgain } from '@/features/member/profile/letsInAgain';
import { TicketStatusEnum } from '@/features/member/profile/profileTypes';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { TicketItem } from '@/features/passes/carousel/carouselItems';
import { DigitalPackageStatus } from '@/features/passes/digitalPackages/assembleDigitalPackage';
import { digitalPackageSelector } from '@/features/passes/digitalPackages/digitalPackagesSlice';
import { rideTicketSelector } from '@/features/passes/rideTickets/rideTicketsSlice';

import { PACKAGE } from './ticketGroups';

/**
 * True if the profile or the latest ticket state says that the ticket is used, unless it lets its
 * holder in again.
 */
export const isTicketUsed = (ticket: ProfileTicket) => (state: AppState) =>
  (ticket.ticketStatus === TicketStatusEnum.FullyOrPartiallyUsed && !letsInAgain(ticket)) ||
  rideTicketSelector.isRideTicketUsed(state, ticket.visualId);

/** Name and subtitle from the shop. Packages are found by their latest server state. */
const getProductTexts =
  ({ displayGroup, visualId, plu }: TicketItem) =>
  (state: AppState) => {
    if (displayGroup !== PACKAGE) {
      const product = productsSelector.getProductByPlu(plu)(state);
      return { name: product?.title, subtitle: product?.subtitle };
    }
    const known = digitalPackageSelector.getPackage(state, visualId);
    const products = known ? productsSelector.products(state) : [];
    const byPlu = products.find((product) => product.plu === known?.plu);
    const either = products.find((one) => one === byPlu || one.id === known?.productId);
    return { name: either?.title, subtitle: byPlu?.subtitle };
  };

/** Used parts and all parts of a package, such as "1/3". Undefined until the parts are loaded. */
const countParts =
  ({ displayGroup, visualId }: TicketItem) =>
  (state: AppState) => {
    if (displayGroup !== PACKAGE) return undefined;
    const parts = digitalPackageSelector.getPackageDetails(state, visualId);
    const used = parts.filter(({ status }) => status === DigitalPackageStatus.FullyOrPartiallyUsed);
    return parts.length ? `${used.length}/${parts.length}` : undefined;
  };

const noUpgrades: string[] = [];

/** The texts on the front of a ticket. */
export function useTicketFacts(ticket: TicketItem) {
  const getText = useGetText();
  const { name, subtitle } = useEqualSelector(getProductTexts(ticket));
  const count = useAppSelector(countParts(ticket));
  const isUsed = useAppSelector(isTicketUsed(ticket));
  const upgrades = ticket.appliedEntitlements ?? noUpgrades;
  const [upgrade] = useEqualSelector(productsSelector.getEntitlementTitle(upgrades));
  const { visualId, validFor } = ticket;
  return {
    name: name || ticket.title,
    validity: validFor
      ? getText('AppTicketOnlyValidFor').replaceAll('{placeholder.date}', () =>
          formatTicketDate(validFor),
        )
      : subtitle,
    count: count && `${count} ${getText('DigitalPackageUsedCount')}`,
    number: /\d{4}$/.test(visualId) ? visualId.slice(-4) : visualId,
    isUsed,
    /** What a screen reader says for the struck name. A package says how much of it is used. */
    used: isUsed && !count ? getText('SingleRideUsed') : undefined,
    /** The first extra bought for the ticket. */
    upgrade,
  };
}
