const renewals: (() => void)[] = [];

/**
 * What a module remembers until the app is closed, also when its screens are mounted again. A new
 * store starts a new run, so nothing remains from an earlier test.
 *
 *   const thisRun = perRun(() => ({ lastReload: 0 }));
 *   thisRun().lastReload = Date.now();
 */
export function perRun<Memory extends object>(create: () => Memory): () => Memory {
  let memory = create();
  renewals.push(() => (memory = create()));
  return () => memory;
}

/** Called when a store is created. */
export const beginRun = () => renewals.forEach((renew) => renew());
