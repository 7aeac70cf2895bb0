import type { RefObject } from 'react';
import type { View } from 'react-native';

type ButtonProps = { disabled?: boolean | null; onPress?: (event: unknown) => void };

/** Props that press a button when a key or a screen reader asks for it. */
export type PressButtonByKey = (props: ButtonProps) => object;

/**
 * Hides a view from keyboards and screen readers while it is off the screen. The view must get the
 * returned props.
 */
export type UseOutOfReach = (view: RefObject<View | null>, isAway: boolean) => object;

/** Brings a phone's screen reader back to the button that it has pressed last. */
export type ReturnToButton = () => void;

/**
 * Moves the focus to a screen that has come to the front if nothing else has it: to what had it there
 * before, or else to the heading.
 */
export type UseScreenFocus = (screen: RefObject<View | null>, isInFront: boolean) => void;

/** Props of a button that closes its page or dialog: the Escape key presses it. */
export type CloseByEscape = object;

/** A ref for the outermost view of a dialog: moves the focus into it, and back when it closes. */
export type UseDialogFocus = () => RefObject<View | null>;
