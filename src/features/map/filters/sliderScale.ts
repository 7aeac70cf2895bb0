import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

export const TRACK = DISPLAY_WIDTH - 66;
export const KNOB = 25;
/** Knobs may lie half over each other, and no more. */
const APART = KNOB * 1.5;

export type Range = { min: number; max: number };

/** How far the finger may take a knob that starts at `from`; the other knob is in its way. */
export function moveKnob(from: number, translation: number, other: number, isUpper: boolean) {
  'worklet';
  const wish = from + translation;
  return isUpper
    ? Math.min(Math.max(wish, other + APART), TRACK)
    : Math.max(Math.min(wish, other - APART), 0);
}

/** The whole number at a place on the track. */
export function valueAt(place: number, { min, max }: Range) {
  'worklet';
  const percent = Math.round((place * 100) / TRACK);
  return Math.round((percent * (max - min)) / 100 + min);
}

export const placeOf = (value: number, { min, max }: Range) =>
  ((value - min) * TRACK) / (max - min);
