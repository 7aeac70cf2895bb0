/*
 * Small extras for the drinks, returned as strings of SVG shapes.
 */
import { area, around, at, circle, ink, line, repeat } from './draw';

export const X = 600;
export const Y = 410;

/**
 * The zero point is the stalk, so a turn swings the tip around it.
 */
export const leaf = (x: number, y: number, turn: number, size = 1, colour = '#5d8a4f') =>
  at(
    x,
    y,
    area('M0 0Q22 -30 0 -66Q-22 -30 0 0z', colour) + line('M0 0V-54', '#3d6238', 3),
    turn,
    size,
  );

/**
 * Eight spokes of 45 degrees close the circle and stop at 0.72, inside the inner disc of 0.82.
 */
export const lemon = (x: number, y: number, r = 34) =>
  circle(x, y, r, '#e9c75a') +
  circle(x, y, r * 0.82, '#fbf0c0') +
  repeat(8, (index) =>
    line(`M${x} ${y}L${around(x, y, r * 0.72, index * 45).join(' ')}`, '#e9c75a', 4),
  );

/**
 * Three wisps, each rising 160 from y.
 */
export const steam = (x: number, y: number) =>
  repeat(3, (index) =>
    line(`M${x - 50 + index * 50} ${y}q-30 -40 0 -80t0 -80`, ink.cream, 9, 'opacity=".35"'),
  );
