import { useOccupied } from '@/core/interruptions/useOccupied';
import { useAwaitedAccount } from '@/features/passes/onTheirWay/awaitedAccount';

/**
 * Each page for the gate calls this. Nothing opens over the page while it shows its code, or the time
 * at which the ticket was used. If the code is missing, the app asks for it, which may need a new login.
 */
export function useCode(isInFront: boolean, isShown: boolean) {
  useOccupied('code', isInFront && isShown);
  useAwaitedAccount(isInFront && !isShown);
}
