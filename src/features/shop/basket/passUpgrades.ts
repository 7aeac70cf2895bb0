import { perRun } from '@/platform/perRun';

/**
 * The ids of products that were added to the ticket basket for a certain tour pass. They must not be
 * added again without that pass: the buyer would pay for nothing.
 */
export const passUpgrades = perRun(() => new Set<string>());
