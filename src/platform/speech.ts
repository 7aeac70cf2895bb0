import { AccessibilityInfo, Platform } from 'react-native';

import type { Speech } from './speech.types';

export const speech: Speech = {
  // An iPhone would otherwise break off what it is saying, such as the typed letter.
  say: (text) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true }),
  sayOpened: (text) => {
    if (Platform.OS === 'android') speech.say(text);
  },
  // Android would also read it when the page opens, and iPhones never do.
  liveText: {},
};
