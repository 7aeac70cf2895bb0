import { useLanguage } from '@/core/language/languageService';
import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { isPastDay } from '@/core/time/dates';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { useMinute } from '@/core/time/useMinute';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { productsSelector } from '@/features/park/products/productsSlice';
import { rideTicketSelector } from '@/features/passes/rideTickets/rideTicketsSlice';
import { isTicketSwiped } from '@/features/passes/tickets/isTicketSwiped';
import { useTicket } from '@/features/passes/tickets/useTicket';
import { isTicketUsed } from '@/features/passes/tickets/useTicketFacts';

const noUpgrades: string[] = [];
const valid = { da: 'Gyldig:', en: 'Valid:' };

/** The data for the page of a ticket, from the latest server state. */
export function useTicketPage(opened: ProfileTicket) {
  // The page may stay open until the next day.
  useMinute();
  const { visualId } = opened;
  const language = useLanguage();
  const ticket = useTicket(visualId, opened) ?? opened;
  const product = useAppSelector(productsSelector.getProductByPlu(ticket.plu));
  const isUsed = useAppSelector(isTicketUsed(ticket));
  const usedAt =
    useAppSelector((state) => rideTicketSelector.getInitialUseDate(state, visualId)) ??
    ticket.initialUseDate;
  const upgrades = ticket.appliedEntitlements ?? noUpgrades;
  const [upgrade] = useEqualSelector(productsSelector.getEntitlementTitle(upgrades));

  const isSwiped = useAppSelector(isTicketSwiped(ticket));
  const isHeld = useAppSelector((state) =>
    mitVeloraSelector.tickets(state)?.some((held) => held.visualId === visualId),
  );
  return {
    ticket,
    product,
    isForRide: Boolean(product?.rideId),
    isSwiped,
    /** False if the ticket has left the account unused. */
    hasSwipe: isSwiped && (isHeld || isUsed),
    isUsed,
    usedAt,
    /** False only on the day of use, while staff may want to see when the ticket was used. */
    hasExpired: !(isSwiped && isUsed && usedAt && !isPastDay(usedAt)),
    upgrade,
    title: product?.title || ticket.title,
    validity: ticket.validFor
      ? `${valid[language]} ${formatTicketDate(ticket.validFor)}`
      : product?.subtitle,
  };
}

export type TicketPage = ReturnType<typeof useTicketPage>;
