import { Platform, type AccessibilityActionEvent } from 'react-native';

import type {
  IsFocusByKey,
  MoveSheetByKey,
  PressByKey,
  StepByReader,
  SubmitByKey,
  SwipeByKey,
} from './keyControls.types';

/** iPhones do these without being told, and would offer their English names as further actions. */
const actions = (...names: string[]) =>
  Platform.OS === 'android' ? names.map((name) => ({ name })) : undefined;

export const pressByKey: PressByKey = () => ({});

/**
 * A double tap of an iPhone's screen reader is `onAccessibilityTap`. On Android, a double tap and the
 * Enter key of a keyboard are clicks. A finger never sends one.
 */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  focusable: true,
  onClick: complete,
  onAccessibilityTap: complete,
});

export const moveSheetByKey: MoveSheetByKey = (name, move) => ({
  ...swipeByKey(move),
  role: 'button',
  'aria-label': name,
});

export const stepByReader: StepByReader = (value, move) => ({
  accessible: true,
  // iPhones do not know the role "slider", and `role` would replace the next one.
  role: undefined,
  accessibilityRole: 'adjustable',
  accessibilityValue: { text: value },
  accessibilityActions: actions('increment', 'decrement'),
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    move(nativeEvent.actionName === 'increment' ? 1 : -1),
});

/** The return key closes the phone's keyboard, which may cover the next field or the button. */
export const submitByKey: SubmitByKey = () => ({});

/** On phones a touch does not move the focus. */
export const isFocusByKey: IsFocusByKey = () => true;
