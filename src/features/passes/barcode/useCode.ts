import { useOccupied } from '@/core/interruptions/useOccupied';
import { useAwaitedAccount } from '@/features/passes/onTheirWay/awaitedAccount';

/**
 * The page of each card and ticket calls this. While the page shows its code, or that the ticket is used,
 * nothing opens over it. If the code is missing, the app asks for it, which may need a new login.
 */
export function useCode(isInFront: boolean, isShown: boolean) {
  useOccupied('code', isInFront && isShown);
  useAwaitedAccount(isInFront && !isShown);
}
