export type Fetch = () => Promise<unknown>;

/** What screens look like, except the park's own pictures. */
export type Look = () => Fetch[];
