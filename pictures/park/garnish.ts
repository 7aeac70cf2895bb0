/*
 * Shared garnishes, returned as markup to add after the food they lie on, and the centre point for
 * laying out a plate.
 */
import { around } from '../geometry';
import { inks } from '../inks';
import { circle, path, place, stroke, times } from '../svg';

export const X = 600;
export const Y = 410;

/**
 * The stem end sits at x, y, and the leaf points straight up from there before it is turned.
 */
export const leaf = (x: number, y: number, turn: number, size = 1, color = '#5d8a4f') =>
  place(path('M0 0Q22 -30 0 -66Q-22 -30 0 0z', color) + stroke('M0 0V-54', '#3d6238', 3), {
    x,
    y,
    turn,
    scale: size,
  });

export const lemon = (x: number, y: number, r = 34) =>
  circle(x, y, r, '#e9c75a') +
  circle(x, y, r * 0.82, '#fbf0c0') +
  times(8, (index) =>
    stroke(`M${x} ${y}L${around(x, y, r * 0.72, index * 45).join(' ')}`, '#e9c75a', 4),
  );

export const steam = (x: number, y: number) =>
  times(3, (index) =>
    stroke(`M${x - 50 + index * 50} ${y}q-30 -40 0 -80t0 -80`, inks.paper, 9, { opacity: 0.35 }),
  );
