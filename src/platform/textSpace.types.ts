type TextMeasures = {
  fontSize: number;
  lineHeight: number;
  /** The paddings that the text has already. */
  paddingTop: number;
  paddingBottom: number;
};

/** Extra room above and below the letters of a text, so that none is cut. */
export type TextSpace = (
  extra: { top: number; bottom: number },
  measures: TextMeasures,
) => { paddingTop: number; paddingBottom: number; borderBottomWidth: number };
