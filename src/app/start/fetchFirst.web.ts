import '@/platform/sharedParts';

/** The bundler's function that loads a part of the app without running it. */
declare function __prefetchImport(path: string): void;

// Use the network while a slow phone still runs the rest of the first script. If a request fails,
// it is repeated when the screen needs it.
__prefetchImport('@/features/home/scene/HomeScene');
