import type { FontSource } from 'expo-font';

/** iOS has this font. */
export const georgia: [family: string | undefined, file: FontSource][] = [];
