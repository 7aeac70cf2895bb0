/** A reading of the phone's position. */
type LocationFix = {
  /** Epoch milliseconds. */
  time: number;
  /** How far off it may be, in metres. */
  accuracy: number;
  locationProvider?: string | null;
};

const TWO_MINUTES = 120_000;
const MUCH_WORSE = 200;

const sameProvider = (a: LocationFix, b: LocationFix) =>
  (a.locationProvider || null) === (b.locationProvider ?? null);

/** Whether a new reading should take the place of the best one so far. */
export function isBetterLocation(fix: LocationFix, best: LocationFix | null): boolean {
  if (!best) return true;
  const later = fix.time - best.time;
  if (Math.abs(later) > TWO_MINUTES) return later > 0;
  const worse = fix.accuracy - best.accuracy;
  if (worse < 0) return true;
  return later > 0 && (worse === 0 || (worse <= MUCH_WORSE && sameProvider(fix, best)));
}
