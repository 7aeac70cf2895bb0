import type { ProfileTicket } from './assembleProfile';
import { letsInAgain } from './letsInAgain';
import { TicketStatusEnum } from './profileTypes';

const places: Partial<Record<string, number>> = {
  [TicketStatusEnum.Unused]: 0,
  [TicketStatusEnum.NotReady]: 1,
};
const usedLast = (ticket: ProfileTicket) =>
  letsInAgain(ticket) ? 0 : (places[ticket.ticketStatus ?? ''] ?? 2);
const undatedLast = ({ validFor }: ProfileTicket) => validFor ?? Infinity;
const lastDigits = ({ visualId }: ProfileTicket) => parseInt(visualId.slice(-4), 10);

/** Sorts unused tickets first, then by the next date, then by the last digits. */
export function sortTickets(a: ProfileTicket, b: ProfileTicket): number {
  if (usedLast(a) !== usedLast(b)) return usedLast(a) - usedLast(b);
  if (undatedLast(a) !== undatedLast(b)) return undatedLast(a) - undatedLast(b);
  return lastDigits(a) - lastDigits(b) || 0;
}
