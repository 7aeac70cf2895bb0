import { useState } from 'react';

import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';

/** The member's ticket with this number. Stays as it was if it leaves the account after its use. */
export function useTicket(visualId: string, opened?: ProfileTicket) {
  const tickets = useAppSelector(mitVeloraSelector.tickets);
  const held = tickets?.find((ticket) => ticket.visualId === visualId);
  const [last, setLast] = useState(held ?? opened);
  if (held && held !== last) setLast(held);
  return held ?? last;
}
