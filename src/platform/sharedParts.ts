/** A phone has the whole app. A browser loads it in parts. */
export const hasAllParts = true;
