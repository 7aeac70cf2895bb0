import { useOccupied } from '@/core/interruptions/useOccupied';
import { useAwaitedAccount } from '@/features/passes/onTheirWay/awaitedAccount';

/**
 * The page of each card and ticket calls this. While the page shows its code, or that the ticket is used,
 * nothing opens over it. If the code is missing, the app asks for it. Only a login that this needs may
 * then cover the page: the member may swipe on to a code that is there.
 */
export function useCode(isInFront: boolean, isShown: boolean) {
  useOccupied(isShown ? 'code' : 'missingCode', isInFront);
  useAwaitedAccount(isInFront && !isShown);
}
