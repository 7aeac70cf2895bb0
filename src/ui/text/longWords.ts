/** The pieces between single blanks. */
const getWordCount = (text: string) => text.split(' ').length;

/** A title of one word shrinks to its line, since it cannot break. */
export const getLongWordWrapProps = (title?: string) =>
  title && getWordCount(title) === 1
    ? { adjustsFontSizeToFit: true, numberOfLines: 1 }
    : { adjustsFontSizeToFit: undefined, numberOfLines: undefined };
