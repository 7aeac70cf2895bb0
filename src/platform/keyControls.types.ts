import type { TextInputProps } from 'react-native';

/** Props that make a pressable text usable with a keyboard. */
export type PressByKey = (press: () => void) => object;

/** Props that let a keyboard or screen reader use a swipe control like a button. */
export type SwipeByKey = (complete: () => void) => object;

/**
 * Props that make the handle of a sheet a button for a phone's screen reader and keyboard. A browser
 * needs none, because there the sheet opens when the focus moves into it (`useHiddenScroll`).
 */
export type MoveSheetByKey = (name: string, move: () => void) => object;

/**
 * Props of a control that a phone's screen reader moves by one step, with its value. A browser needs
 * none, because there a keyboard reaches everything.
 */
export type StepByReader = (value: string, move: (step: 1 | -1) => void) => object;

/**
 * Props of a text field that let the Enter key of a browser send its form. `isLast`: the form has no
 * fields after this one.
 */
export type SubmitByKey = (
  submit: () => unknown,
  isLast: boolean,
) => Pick<TextInputProps, 'onSubmitEditing'>;

/** Whether the focus was moved with the keyboard, not by a touch or a closed dialog. */
export type IsFocusByKey = (event: { target: unknown }) => boolean;
