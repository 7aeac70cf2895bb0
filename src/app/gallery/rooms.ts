import type { Room } from './room';
import { buttons } from './rooms/buttons';
import { controls } from './rooms/controls';
import { forms } from './rooms/forms';
import { layout } from './rooms/layout';
import { lists } from './rooms/lists';
import { sheets } from './rooms/sheets';
import { texts } from './rooms/texts';
import { zul } from './rooms/zul';

/** The pages of the gallery. To add one, add a row here and a table in `rooms`. */
export const rooms = {
  texts,
  buttons,
  controls,
  lists,
  forms,
  layout,
  sheets,
  zul,
} satisfies Record<string, Room>;

export type RoomName = keyof typeof rooms;
