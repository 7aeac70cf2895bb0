import { use, type ReactNode } from 'react';

import '@/platform/sharedParts';

export type Screen<Props> = (props: Props) => ReactNode;

/** A screen's file exports the screen and nothing else. */
export type ScreenModule<Props> = Record<string, Screen<Props>>;

/** The code of one screen did not arrive; the rest of the app goes on. */
export class PartMissingError extends Error {
  constructor(
    cause: unknown,
    /** Lets the next drawing ask for it again. */
    readonly forget: () => void,
  ) {
    super('A part of the app did not load', { cause });
  }
}

type Part = () => Promise<unknown>;

const parts: Part[] = [];

const RETRY_AFTER = 1000;
const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/** A screen whose code is fetched when it is first opened, or before, when nothing else goes on. */
export function lazyScreen<Props extends object>(
  load: () => Promise<ScreenModule<Props>>,
): Screen<Props> {
  let screen: Screen<Props> | undefined;
  let arriving: Promise<Screen<Props>> | undefined;

  const fetchPart = async () => {
    try {
      const module = await load().catch(() => pause(RETRY_AFTER).then(load));
      const [only] = Object.values(module);
      if (!only) throw new Error('The file exports no screen');
      return (screen = only);
    } catch (error) {
      throw new PartMissingError(error, () => (arriving = undefined));
    }
  };
  const arrive = () => (arriving ??= fetchPart());
  parts.push(arrive);

  return function LazyScreen(props: Props) {
    const Screen = screen ?? use(arrive());
    return <Screen {...props} />;
  };
}

const idle = () =>
  new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });

/** Fetches the screens that nobody has opened yet, one after the other, so that they open at once. */
export async function fetchRemainingScreens() {
  // The development server would have to bundle each of them.
  if (__DEV__) return;
  for (const arrive of parts) {
    await idle();
    await arrive().catch((error: PartMissingError) => error.forget());
  }
}
