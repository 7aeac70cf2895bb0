/** A phone has the whole app; a browser fetches it in parts, over a network that may be slow. */
export const hasAllParts = true;
