import { perRun } from '@/platform/perRun';

/** What the app remembers of its data requests until it is closed. */
export const thisRun = perRun(() => ({
  startedAt: Date.now(),
  /** Types that have been put into the store. */
  typesShown: new Set<string>(),
  /** Types for which `isDue` has run once. */
  typesAsked: new Set<string>(),
  /** The first reply with the park's lists has arrived. */
  hasMainReply: false,
  /** How new each list is by the server's clock, because the phone's clock may be wrong. */
  serverTimes: new Map<string, number>(),
  /** Lists whose last request has brought no answer, and the `dataSource` that was asked. */
  listsLost: new Map<string, string>(),
  /** Lists whose last answer could not be read. */
  listsUnread: new Set<string>(),
  /** Lists that were empty in an answer. */
  listsEmpty: new Set<string>(),
  /** When screens last reloaded an area of the data, in epoch milliseconds. */
  areaReloads: new Map<string, number>(),
}));
