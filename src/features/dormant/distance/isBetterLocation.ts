/** A position reported by the phone. */
type LocationFix = {
  /** Epoch milliseconds. */
  time: number;
  /** Radius of uncertainty, in metres. */
  accuracy: number;
  locationProvider?: string | null;
};

const TWO_MINUTES_MS = 120_000;
const MUCH_WORSE_METRES = 200;

const sameProvider = (a: LocationFix, b: LocationFix) =>
  (a.locationProvider || null) === (b.locationProvider ?? null);

/** Whether a new reading should replace the best one so far. */
export function isBetterLocation(fix: LocationFix, best: LocationFix | null): boolean {
  if (!best) return true;
  const later = fix.time - best.time;
  if (Math.abs(later) > TWO_MINUTES_MS) return later > 0;
  const worse = fix.accuracy - best.accuracy;
  if (worse < 0) return true;
  return later > 0 && (worse === 0 || (worse <= MUCH_WORSE_METRES && sameProvider(fix, best)));
}
