import { Linking, Platform } from 'react-native';

/** Opens the mail app. On iPhones it shows the inbox, on other systems a new message. */
export const openMailApp = () =>
  Linking.openURL(Platform.OS === 'ios' ? 'message://' : 'mailto:').catch(() => {});
