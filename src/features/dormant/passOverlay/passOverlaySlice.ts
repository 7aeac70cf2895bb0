/*
 * Holds whether the overlay is shown and what it is about. Showing replaces the whole state,
 * hiding keeps part of it, and a member leaving resets it. The data creators make the payloads
 * that `showPassOverlay` accepts, and the selectors read the fields back.
 */
import { memberLeft, type MemberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';

/** What the overlay shows. */
export const OVERLAY_CATEGORIES = Object.freeze({ TICKETS: 'TICKETS', PASSES: 'PASSES' });

type Category = keyof typeof OVERLAY_CATEGORIES;

/**
 * The generic keeps each type as a literal, so `Data` becomes a union that can be told apart by
 * `type`.
 */
const dataOf =
  <Type extends string>(type: Type) =>
  (email: string) => ({ type, email });

export const passOverlayDataTypes = {
  getShowTicketsAfterEmailConfirm: dataOf('EmailConfirmNeeded'),
  getSeeTicketsInMail: dataOf('TicketsInMail'),
  getJustGotTickets: dataOf('JustGotTickets'),
};

type Data = ReturnType<(typeof passOverlayDataTypes)[keyof typeof passOverlayDataTypes]>;

export const SHOW_PASS_OVERLAY = 'SHOW_PASS_OVERLAY';
export const HIDE_PASS_OVERLAY = 'HIDE_PASS_OVERLAY';

export const showPassOverlay = (
  data: Data,
  context: unknown = null,
  category: Category | null = null,
) => ({ type: SHOW_PASS_OVERLAY, data, context, category }) as const;
export const hidePassOverlay = (data?: Data) => ({ type: HIDE_PASS_OVERLAY, data }) as const;

/**
 * The category starts as `PASSES`, but showing the overlay without a category sets it to null.
 */
const initialState = {
  show: false,
  data: null as Data | null | undefined,
  context: null as unknown,
  category: OVERLAY_CATEGORIES.PASSES as Category | null,
};

type Action = ReturnType<typeof showPassOverlay | typeof hidePassOverlay> | MemberLeft;

/** State of the overlay with cards or tickets. */
export function passOverlayReducer(
  state = initialState,
  action: Action | { type: '' },
): typeof initialState {
  if (action.type === SHOW_PASS_OVERLAY) {
    const { data, context, category } = action;
    return { show: true, data, context, category };
  }
  // `context` and `category` survive hiding. `data` does not: calling `hidePassOverlay()` without
  // an argument makes it undefined, which is why the state's type allows that beside null.
  if (action.type === HIDE_PASS_OVERLAY) return { ...state, data: action.data, show: false };
  // Any other action returns the same state object, so nothing that depends on it sees a change.
  return memberLeft.match(action) ? initialState : state;
}

export const passOverlaySelector = {
  show: ({ passOverlay }: AppState) => passOverlay.show,
  overlayData: ({ passOverlay }: AppState) => passOverlay.data,
  context: ({ passOverlay }: AppState) => passOverlay.context,
  category: ({ passOverlay }: AppState) => passOverlay.category,
};
