import type { IsFocusByKey, PressByKey, SubmitByKey, SwipeByKey } from './keyControls.types';

export const pressByKey: PressByKey = () => ({});

/** A screen reader's double tap is "activate" on Android and `onAccessibilityTap` on iPhones. */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: complete,
  onAccessibilityTap: complete,
});

/** The return key closes the phone's keyboard, which may cover the next field or the button. */
export const submitByKey: SubmitByKey = () => ({});

/** On phones a touch does not move the focus. */
export const isFocusByKey: IsFocusByKey = () => true;
