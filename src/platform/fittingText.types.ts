/** Use it as the `ref` of a text: reduces the font size until the text fits. */
export type FitText = (text: unknown) => (() => void) | undefined;
