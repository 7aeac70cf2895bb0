import { type Drawing, place } from './svg';

export type Picture = {
  /** Size in points, and how many pixels a point gets. */
  width: number;
  height: number;
  scale: number;
  drawing: () => Drawing;
  /** How many colours the packed picture keeps, from 1 to 100; 'full' for a gradient that would show bands. */
  quality?: number | 'full';
};

type Options = Partial<Pick<Picture, 'scale' | 'quality'>>;
export const row = (
  width: number,
  height: number,
  drawing: () => Drawing,
  { scale = 3, quality = 75 }: Options = {},
): Picture => ({
  width,
  height,
  scale,
  drawing,
  quality,
});

/** A square picture of something that is drawn around (0, 0). */
export const middle = (size: number, drawing: Drawing) => () =>
  place(drawing, { x: size / 2, y: size / 2 });
