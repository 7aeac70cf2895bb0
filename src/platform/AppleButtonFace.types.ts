import type { ReactNode } from 'react';

/**
 * Covers one of our buttons with Apple's own drawing of it, because Apple refuses all others. Its words
 * are in the phone's language.
 */
export type AppleButtonFaceType = (props: { words: 'SIGN_IN' | 'SIGN_UP' }) => ReactNode;
