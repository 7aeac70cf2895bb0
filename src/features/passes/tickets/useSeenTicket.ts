import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { ProfileSceneActions } from '@/features/passes/carousel/profileSceneSlice';

import { ticketGroups } from './ticketGroups';

/**
 * Brings the ticket that the member sees to the front of its stack in the hub. It may move in the
 * stack while its page is open, because used tickets come last.
 */
export function useSeenTicket(seen: ProfileTicket | undefined) {
  const dispatch = useAppDispatch();
  const tickets = useAppSelector(mitVeloraSelector.tickets);
  const group = ticketGroups.find(({ displayGroup }) => displayGroup === seen?.displayGroup);
  const stack = tickets?.filter(({ displayGroup }) => displayGroup === seen?.displayGroup) ?? [];
  const index = stack.findIndex(({ visualId }) => visualId === seen?.visualId);
  const name = group?.indexName;
  useEffect(() => {
    if (name && index >= 0) dispatch(ProfileSceneActions.setIndex({ name, index }));
    // The stack returns to its first ticket whenever the tickets change.
  }, [dispatch, index, name, tickets]);
}
