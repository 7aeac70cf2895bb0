/** Makes a text smaller until it fits its lines: the ref of that text, called at each drawing. */
export type FitText = (text: unknown) => (() => void) | undefined;
