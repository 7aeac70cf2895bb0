import { Animated, ScrollView } from 'react-native';

import type { Keyboard } from './keyboard.types';

const none = new Animated.Value(0);

const typed = 'textarea, input:not([type=checkbox], [type=radio], [type=button], [type=range])';
const takesText = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches(typed);

/** A web page cannot see the keyboard, so it counts as open while a text field has the focus. */
export const keyboard: Keyboard = {
  useHeight: () => none,
  listen: (onChange) => {
    const focus = ({ target }: FocusEvent) => takesText(target) && onChange('open', 0);
    const blur = ({ relatedTarget }: FocusEvent) =>
      !takesText(relatedTarget) && onChange('closed', 0);
    document.addEventListener('focusin', focus);
    document.addEventListener('focusout', blur);
    if (takesText(document.activeElement)) onChange('open', 0);
    return () => {
      document.removeEventListener('focusin', focus);
      document.removeEventListener('focusout', blur);
    };
  },
  ScrollView,
};
