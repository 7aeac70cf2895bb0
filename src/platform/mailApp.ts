import { Linking, Platform } from 'react-native';

/** Shows the visitor's mail. Only an iPhone can be asked for that; elsewhere a new mail opens. */
export const openMailApp = () =>
  Linking.openURL(Platform.OS === 'ios' ? 'message://' : 'mailto:').catch(() => {});
