/** On phones, animations can run on the native side: `useNativeDriver: nativeDriver`. */
export const nativeDriver: boolean = true;
