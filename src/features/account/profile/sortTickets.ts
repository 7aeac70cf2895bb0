import type { ProfileTicket } from './assembleProfile';
import { TicketStatusEnum } from './profileTypes';

const order: readonly (string | undefined)[] = [
  TicketStatusEnum.FullyOrPartiallyUsed,
  TicketStatusEnum.NotReady,
  TicketStatusEnum.Unused,
];
const usedLast = ({ ticketStatus }: ProfileTicket) => -order.indexOf(ticketStatus);
const undatedLast = ({ validFor }: ProfileTicket) => validFor ?? Infinity;
const lastDigits = ({ visualId }: ProfileTicket) => parseInt(visualId.slice(-4), 10);

/** Sorts unused tickets first, then by the next date, then by the last digits. */
export function sortTickets(a: ProfileTicket, b: ProfileTicket): number {
  if (usedLast(a) !== usedLast(b)) return usedLast(a) - usedLast(b);
  if (undatedLast(a) !== undatedLast(b)) return undatedLast(a) - undatedLast(b);
  return lastDigits(a) - lastDigits(b) || 0;
}
