/** What one run of the app remembers of its data requests. */
const createRun = () => ({
  startedAt: Date.now(),
  /** Types that have been handed to their slice. */
  typesShown: new Set<string>(),
  /** Types that had their first ask. */
  typesAsked: new Set<string>(),
  /** The first reply with the park's lists has come. */
  hasMainReply: false,
  /** How new each list is by the server's clock; the phone's own clock may run ahead. */
  serverTimes: new Map<string, number>(),
  /** Lists whose last answer could not be taken in. */
  listsUnread: new Set<string>(),
  /** When screens last asked for an area of the data, in epoch milliseconds. */
  areaReloads: new Map<string, number>(),
});

let run = createRun();

export const thisRun = () => run;

/** Called with each new store. */
export const beginRun = () => {
  run = createRun();
};
