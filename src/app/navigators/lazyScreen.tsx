import { use, type ReactNode } from 'react';

import '@/platform/sharedParts';

export type Screen<Props> = (props: Props) => ReactNode;

/** The file of a screen must export only the screen. */
export type ScreenModule<Props> = Record<string, Screen<Props>>;

/** The code of a screen could not be loaded. The rest of the app keeps working. */
export class PartMissingError extends Error {
  constructor(
    cause: unknown,
    /** Makes the next render load the code again. */
    readonly forget: () => void,
  ) {
    super('A part of the app did not load', { cause });
  }
}

type Part = () => Promise<unknown>;

const loaders: Part[] = [];
/** For screens that the app opens by itself soon after the start. */
const firstLoaders: Part[] = [];

const RETRY_DELAY_MS = 1000;
const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/** A screen whose code is loaded when it is first opened, or earlier while the app is idle. */
export function lazyScreen<Props extends object>(
  load: () => Promise<ScreenModule<Props>>,
  opensByItself = false,
): Screen<Props> {
  let screen: Screen<Props> | undefined;
  let loading: Promise<Screen<Props>> | undefined;

  const fetchPart = async () => {
    try {
      const module = await load().catch(() => pause(RETRY_DELAY_MS).then(load));
      const [only] = Object.values(module);
      if (!only) throw new Error('The file exports no screen');
      return (screen = only);
    } catch (error) {
      throw new PartMissingError(error, () => (loading = undefined));
    }
  };
  const loadOnce = () => (loading ??= fetchPart());
  const loadAhead = () => loadOnce().catch((error: PartMissingError) => error.forget());
  (opensByItself ? firstLoaders : loaders).push(loadAhead);

  return function LazyScreen(props: Props) {
    const Screen = screen ?? use(loadOnce());
    return <Screen {...props} />;
  };
}

const FIRST_SCREEN_MS = 1500;

/** Loads what the other screens need, so that they open complete. */
export async function fetchRemainingScreens() {
  await Promise.all(firstLoaders.map((loadAhead) => loadAhead()));
  // On a slow phone, the first screen is still being drawn.
  await pause(FIRST_SCREEN_MS);
  // Without a connection, each screen loads when it opens.
  const part = await import('./fetchAhead').catch(() => {});
  await part?.fetchAhead(loaders);
}
