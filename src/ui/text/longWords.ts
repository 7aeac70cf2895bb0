/** Counts the words of a text. */
const getWordCount = (text: string) => text.split(' ').length;

/** A title of one word shrinks to fit its line, because it cannot wrap. */
export const getLongWordWrapProps = (title?: string) =>
  title && getWordCount(title) === 1
    ? { adjustsFontSizeToFit: true, numberOfLines: 1 }
    : { adjustsFontSizeToFit: undefined, numberOfLines: undefined };
