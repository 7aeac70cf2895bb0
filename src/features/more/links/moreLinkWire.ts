/** A link of the last tab, list "moreLinks". */
export type MoreLinkWire = { Id: string; Link: string; Title: string };
