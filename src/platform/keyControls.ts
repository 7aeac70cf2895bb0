import { Platform, type AccessibilityActionEvent } from 'react-native';

import type {
  IsFocusByKey,
  PressByKey,
  StepByReader,
  SubmitByKey,
  SwipeByKey,
} from './keyControls.types';

/** iPhones do these without being told, and would offer their English names as further actions. */
const actions = (...names: string[]) =>
  Platform.OS === 'android' ? names.map((name) => ({ name })) : undefined;

export const pressByKey: PressByKey = () => ({});

/** A screen reader's double tap is "activate" on Android and `onAccessibilityTap` on iPhones. */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  accessibilityActions: actions('activate'),
  onAccessibilityAction: complete,
  onAccessibilityTap: complete,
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
