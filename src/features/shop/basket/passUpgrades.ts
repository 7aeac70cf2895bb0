import { perRun } from '@/platform/perRun';

/**
 * The products that were added to the ticket basket for certain tour passes, and the numbers of these
 * passes. They must not be added again without a pass, or twice for the same one: the buyer would pay
 * for nothing.
 */
export const passUpgrades = perRun(() => new Map<string, readonly string[]>());
