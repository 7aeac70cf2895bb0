import type { danishTexts } from './danishTexts';
import type { serverTextIds } from './serverTextIds';

/** Texts that are built into the app. The server may replace them. */
export type BuiltInTextId = keyof typeof danishTexts;
/** Texts that exist only on the server. */
export type ServerTextId = (typeof serverTextIds)[number];
export type TextId = BuiltInTextId | ServerTextId;
