import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

import type { Splash } from './splash.types';

preventAutoHideAsync().catch(() => {});

export const splash: Splash = { hide: () => void hideAsync().catch(() => {}) };
