import type { GalleryPage } from './galleryPage';
import { buttons } from './pages/buttons';
import { controls } from './pages/controls';
import { forms } from './pages/forms';
import { layout } from './pages/layout';
import { lists } from './pages/lists';
import { sheets } from './pages/sheets';
import { texts } from './pages/texts';
import { zul } from './pages/zul';

/** The pages of the gallery. To add one, add a row here and a table in `pages`. */
export const galleryPages = {
  texts,
  buttons,
  controls,
  lists,
  forms,
  layout,
  sheets,
  zul,
} satisfies Record<string, GalleryPage>;

export type GalleryPageName = keyof typeof galleryPages;
