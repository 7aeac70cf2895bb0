import { isToday } from '@/core/time/dates';

import type { ProfileTicket } from './assembleProfile';
import { TicketStatusEnum } from './profileTypes';

type Facts = Partial<
  Pick<ProfileTicket, 'displayGroup' | 'ticketStatus' | 'initialUseDate' | 'validFor'>
>;

/**
 * The ticket was scanned at the gate today, but its holder may leave and come back. The server sends
 * no time of use for such tickets.
 */
export const letsInAgain = ({ displayGroup, ticketStatus, initialUseDate, validFor }: Facts) =>
  displayGroup === 'EntranceTicket' &&
  ticketStatus === TicketStatusEnum.FullyOrPartiallyUsed &&
  !initialUseDate &&
  isToday(validFor);
