import type { danishTexts } from './danishTexts';
import type { serverTextIds } from './serverTextIds';

/** Texts that the app carries itself; the park may replace them. */
export type BuiltInTextId = keyof typeof danishTexts;
/** Texts that the app has only once the park has sent them. */
export type ServerTextId = (typeof serverTextIds)[number];
export type TextId = BuiltInTextId | ServerTextId;
