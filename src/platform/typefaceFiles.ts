import type { FontSource } from 'expo-font';

/** On Android, the typefaces are part of the app. `nativeChanges.ts` adds them. */
export const typefaceFiles: Record<string, FontSource> = {};
