/** A browser has one thread for both. */
export const nativeDriver: boolean = false;
