/** The picture that is shown until the app is ready and calls `hide`. */
export type Splash = { hide: () => void };
