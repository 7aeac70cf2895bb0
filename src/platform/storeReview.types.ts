export type StoreReview = {
  /** Opens the store's rating dialog. Returns false if that is not possible. */
  ask: () => Promise<boolean>;
};
