import { inks } from '../inks';
import { el, linearPaint, radialPaint } from '../svg';

/** Paints that every drawing of the park can use; `paintDefinitions` goes in front of it. */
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
