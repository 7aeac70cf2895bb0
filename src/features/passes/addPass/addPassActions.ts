export type AddPassValues = { VisualId: string; FirstName: string };

/** Opens the scanner, or the form for the card number. */
export const startAddPassRequest = (doScan: boolean) => ({
  type: 'START_ADD_PASS_REQUEST' as const,
  doScan,
});
/** Adds a card to the account. */
export const simplifiedAddPassRequest = (values: Partial<AddPassValues>) => ({
  type: 'SIMPLIFIED_ADD_PASS_REQUEST' as const,
  values,
});
/** Removes a card from the account, or from the phone if the user is not logged in. */
export const removePassRequest = (visualId: string, onSuccess?: () => void) => ({
  type: 'REMOVE_PASS_REQUEST' as const,
  visualId,
  onSuccess,
});
