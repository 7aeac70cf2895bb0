import type { Room } from './room';
import { buttons } from './rooms/buttons';
import { controls } from './rooms/controls';
import { forms } from './rooms/forms';
import { layout } from './rooms/layout';
import { lists } from './rooms/lists';
import { sheets } from './rooms/sheets';
import { texts } from './rooms/texts';
import { zul } from './rooms/zul';

/** A new room is one row here and one table in `rooms`. */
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
