import type { ProfileTicket } from './assembleProfile';
import { letsInAgain } from './letsInAgain';
import { TicketStatusEnum } from './profileTypes';

const places: Partial<Record<string, number>> = {
  [TicketStatusEnum.Unused]: 0,
  [TicketStatusEnum.NotReady]: 1,
};
const usedLast = ({ ticketStatus }: ProfileTicket) => places[ticketStatus ?? ''] ?? 2;
const invalidLast = (ticket: ProfileTicket) => (letsInAgain(ticket) ? 0 : usedLast(ticket));
const undatedLast = ({ validFor }: ProfileTicket) => validFor ?? Infinity;
const lastDigits = ({ visualId }: ProfileTicket) => parseInt(visualId.slice(-4), 10);

/**
 * Sorts valid tickets first, then by the next date, then by the last digits. On the same day, a ticket
 * that was scanned and lets its holder in again comes after those that nobody has used.
 */
export function sortTickets(a: ProfileTicket, b: ProfileTicket): number {
  if (invalidLast(a) !== invalidLast(b)) return invalidLast(a) - invalidLast(b);
  if (undatedLast(a) !== undatedLast(b)) return undatedLast(a) - undatedLast(b);
  return usedLast(a) - usedLast(b) || lastDigits(a) - lastDigits(b) || 0;
}
