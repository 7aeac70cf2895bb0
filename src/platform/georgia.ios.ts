import type { FontSource } from 'expo-font';

/** The system's own. */
export const georgia: [family: string | undefined, file: FontSource][] = [];
