import { perRun } from '@/platform/perRun';

/**
 * The products that were added to the ticket basket for a certain tour pass, and the number of that
 * pass. They must not be added again without it: the buyer would pay for nothing.
 */
export const passUpgrades = perRun(() => new Map<string, string>());
