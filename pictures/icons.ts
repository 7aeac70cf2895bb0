/*
 * Turns a named SVG file of the lucide-static package into a drawing: `strokes` reads the file and
 * leaves just its inner shapes, then `iconAt` colours, scales and centres them.
 */
import { readFileSync } from 'node:fs';

import { inks } from './inks';
import { type Drawing, group, place } from './svg';

const box = 24;

const strokes = (name: string): Drawing =>
  readFileSync(`${__dirname}/../node_modules/lucide-static/icons/${name}.svg`, 'utf8')
    .replace(/<!--.*?-->/s, '')
    .replace(/<\/?svg[^>]*>/g, '')
    .trim();

export type IconStyle = { color?: string; weight?: number; fill?: string };

/** A line icon around (0, 0), `size` wide; `weight` is the width of its lines in points. */
export const iconAt = (
  name: string,
  {
    x = 0,
    y = 0,
    size,
    color = inks.gold,
    weight = size / 17,
    fill = 'none',
  }: IconStyle & { x?: number; y?: number; size: number },
): Drawing => {
  // Scaling also scales lines, so the stroke is divided by it first: size 48 and weight 2 give
  // scale 2 and stroke 1, drawn 2 wide.
  const scale = size / box;
  return place(
    group(
      {
        fill,
        stroke: color,
        strokeWidth: weight / scale,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      },
      strokes(name).replaceAll('currentColor', color),
    ),
    { x: x - size / 2, y: y - size / 2, scale },
  );
};
