/** Turns `&aelig;` and `&#230;` into the letter they stand for. */
export type DecodeEntities = (text: string) => string;
