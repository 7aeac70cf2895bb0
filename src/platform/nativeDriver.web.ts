/** A browser has no native side for animations. */
export const nativeDriver: boolean = false;
