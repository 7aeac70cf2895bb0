export type StoreReview = {
  /** Shows the store's own question for stars over the app; false where it cannot. */
  ask: () => Promise<boolean>;
};
