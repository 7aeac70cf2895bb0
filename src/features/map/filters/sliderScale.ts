export const KNOB = 25;
/** Minimum distance between the outer edges of the knobs: they may overlap by half. */
const MIN_KNOB_DISTANCE = KNOB * 1.5;

/** The values at both ends of the track, and its length in points. */
export type Range = { min: number; max: number; track: number };

/** The new position of a knob that is dragged from `from`; it cannot pass the other knob. */
export function moveKnob(
  from: number,
  translation: number,
  other: number,
  isUpper: boolean,
  { track }: Range,
) {
  'worklet';
  const newPosition = from + translation;
  return isUpper
    ? Math.min(Math.max(newPosition, other + MIN_KNOB_DISTANCE), track)
    : Math.max(Math.min(newPosition, other - MIN_KNOB_DISTANCE), 0);
}

/** The whole number at a position on the track. */
export function valueAt(place: number, { min, max, track }: Range) {
  'worklet';
  const percent = Math.round((place * 100) / track);
  return Math.round((percent * (max - min)) / 100 + min);
}

export const placeOf = (value: number, { min, max, track }: Range) =>
  ((value - min) * track) / (max - min);
