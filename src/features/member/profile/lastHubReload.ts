import { perRun } from '@/platform/perRun';

/** When the hub last reloaded the account by itself, in epoch milliseconds. */
export const lastHubReload = perRun(() => ({ at: 0 }));
