import type { GestureResponderEvent } from 'react-native';

type Place = { x: number; y: number };

let place: Place | undefined;
const forget = () => {
  place = undefined;
};

/** Remembers where the visitor has tapped last, in points from the window's upper left corner. */
export const lastTap = {
  getPlace: () => place,
  forget,
  /** Props of the view around the whole app. */
  watch: {
    onStartShouldSetResponderCapture: ({
      nativeEvent: { pageX, pageY },
    }: GestureResponderEvent) => {
      place = { x: pageX, y: pageY };
      return false;
    },
    // A phone takes the touch back when it becomes a swipe that closes a screen.
    onTouchCancel: forget,
  },
};
