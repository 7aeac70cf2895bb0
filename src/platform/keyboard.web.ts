import { Animated, ScrollView } from 'react-native';

import type { Keyboard } from './keyboard.types';

const none = new Animated.Value(0);

const typed = 'textarea, input:not([type=checkbox], [type=radio], [type=button], [type=range])';
const takesText = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches(typed);

/** A page knows no keyboard on the screen: it counts as open while a text field has the focus. */
export const keyboard: Keyboard = {
  useHeight: () => none,
  listen: (tell) => {
    const focus = ({ target }: FocusEvent) => takesText(target) && tell('open', 0);
    const blur = ({ relatedTarget }: FocusEvent) => !takesText(relatedTarget) && tell('closed', 0);
    document.addEventListener('focusin', focus);
    document.addEventListener('focusout', blur);
    if (takesText(document.activeElement)) tell('open', 0);
    return () => {
      document.removeEventListener('focusin', focus);
      document.removeEventListener('focusout', blur);
    };
  },
  ScrollView,
};
