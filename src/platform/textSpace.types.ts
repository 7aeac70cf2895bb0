type TextMeasures = {
  fontFamily: string | undefined;
  fontSize: number;
  lineHeight: number;
  /** The padding that the text already has. */
  paddingTop: number;
  paddingBottom: number;
  /** Whether negative margins keep the added space from moving what is beside the text. */
  isTakenBack: boolean;
};

/** Adds space above and below a text, so that its letters are not cut off. */
export type TextSpace = (
  extra: { top: number; bottom: number },
  measures: TextMeasures,
) => { paddingTop: number; paddingBottom: number; borderBottomWidth: number };
