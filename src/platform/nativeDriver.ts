/** React Native's own animations run beside the code on a phone: `useNativeDriver: nativeDriver`. */
export const nativeDriver: boolean = true;
