/** Extra room above and below the letters of a text, on top of the paddings that it has. */
export type TextSpace = (
  extra: { top: number; bottom: number },
  paddingTop: number,
  paddingBottom: number,
) => { paddingTop: number; paddingBottom: number; borderBottomWidth: number };
