import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { ProfileTicket } from '@/features/account/profile/assembleProfile';
import { ProfileSceneActions } from '@/features/passes/hub/profileSceneSlice';

import { ticketGroups } from './ticketGroups';

/** Returns a function that makes the stack in the hub show the ticket that was seen last. */
export function useSeenTicket() {
  const dispatch = useAppDispatch();
  const tickets = useAppSelector(mitVeloraSelector.tickets);
  return (seen: ProfileTicket | undefined) => {
    const group = ticketGroups.find(({ displayGroup }) => displayGroup === seen?.displayGroup);
    const stack = tickets?.filter(({ displayGroup }) => displayGroup === seen?.displayGroup) ?? [];
    const index = stack.findIndex(({ visualId }) => visualId === seen?.visualId);
    if (!group || index < 0) return;
    dispatch(ProfileSceneActions.setIndex({ name: group.indexName, index }));
  };
}
