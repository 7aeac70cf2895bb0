import { inks } from '../inks';
import { el, linearPaint, radialPaint } from '../svg';

/**
 * Gradients that all drawings of the park can use. `paintDefinitions` must come before the drawing.
 */
export const paints = {
  gold: 'url(#gold)',
  wood: 'url(#wood)',
  halo: 'url(#halo)',
};

export const paintDefinitions = el(
  'defs',
  {},
  linearPaint('gold', [
    [0, '#efe3bd'],
    [0.5, '#c9ae74'],
    [1, '#8d7446'],
  ]),
  linearPaint('wood', [
    [0, '#a47a49'],
    [1, '#5d4027'],
  ]),
  radialPaint('halo', [
    [0, inks.lantern, 0.95],
    [0.25, inks.lantern, 0.45],
    [1, inks.lantern, 0],
  ]),
);
