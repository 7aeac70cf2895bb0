/** The payment app on the phone, where a buyer pays without typing a card number. */
export type PaymentApp = {
  /** False, and a report, if the phone does not answer. */
  isInstalled: () => Promise<boolean>;
  /** Opens the payment app. An error has the `code` of the payment app, if there is one. */
  open: (url: string) => Promise<void>;
};
