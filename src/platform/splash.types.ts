/** What a phone or a page shows before the app has drawn anything; it stays until it is hidden. */
export type Splash = { hide: () => void };
