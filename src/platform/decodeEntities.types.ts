/** Replaces HTML entities such as `&aelig;` and `&#230;` by their letters. */
export type DecodeEntities = (text: string) => string;
