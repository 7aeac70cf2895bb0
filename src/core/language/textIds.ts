import type { danishTexts } from './danishTexts';
import type { serverTextIds } from './serverTextIds';

/** Texts that the app carries itself. The park's server can send another wording for each. */
export type BuiltInTextId = keyof typeof danishTexts;
/** Texts that only the park's server has. */
export type ServerTextId = (typeof serverTextIds)[number];
export type TextId = BuiltInTextId | ServerTextId;
