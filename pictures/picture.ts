import { type Drawing, place } from './svg';

export type Picture = {
  /** The size in points. `scale` is the number of pixels per point. */
  width: number;
  height: number;
  scale: number;
  drawing: () => Drawing;
  /**
   * How many colours the compressed picture keeps, from 1 to 100; 'full' for gradients that would
   * show stripes.
   */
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

/** A square picture of a drawing that is centred on (0, 0). */
export const middle = (size: number, drawing: Drawing) => () =>
  place(drawing, { x: size / 2, y: size / 2 });
