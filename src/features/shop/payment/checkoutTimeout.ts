/** Paying and fetching what was bought may take the server so long, in milliseconds. */
export const CHECKOUT_DEADLINE = 90_000;
