/** The phone's payment app, in which a buyer pays without typing a card number. */
export type PaymentApp = {
  isInstalled: () => Promise<boolean>;
  /** Leaves for the app; a failure carries the app's own error code, if it has one. */
  open: (url: string) => Promise<void>;
};
