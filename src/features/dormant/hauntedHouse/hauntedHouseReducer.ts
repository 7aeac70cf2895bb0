import type { HauntedHouseMedias, setHauntedHouseMedias } from './hauntedHouseMedia';

type State = { medias: HauntedHouseMedias };

/** Not part of the store yet, because the haunted house has no cameras. */
export const hauntedHouseReducer = (
  state: State = { medias: {} },
  action: ReturnType<typeof setHauntedHouseMedias> | { type: 'other' },
): State => (action.type === 'SET_HAUNTED_HOUSE_MEDIAS' ? { medias: action.obj } : state);

type WithHauntedHouse = { hauntedHouse: State };

export const hauntedHouseSelector = {
  medias: (state: WithHauntedHouse) => state.hauntedHouse.medias,
  media: (state: WithHauntedHouse, code: string) => state.hauntedHouse.medias[code],
};
