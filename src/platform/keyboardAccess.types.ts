import type { RefObject } from 'react';
import type { View } from 'react-native';

/** What makes a text that can be pressed reachable and usable with a keyboard. */
export type PressByKey = (press: () => void) => object;

/** What lets a control that is swiped by finger be used without one, as a button. */
export type SwipeByKey = (complete: () => void) => object;

/** Whether the focus came by keyboard, and not by finger or the return from a dialog. */
export type IsFocusByKey = (event: { target: unknown }) => boolean;

/** Keeps keyboards and screen readers out of a view while it is beside the screen. */
export type UseOutOfReach = (view: RefObject<View | null>, isAway: boolean) => void;

/** For the outermost view of a dialog: the focus moves into it, and back when it closes. */
export type UseDialogFocus = () => RefObject<View | null>;
