/** Actions for season cards that are registered on the phone, without an account. */
export const oldLookupPassRequest = (visualId: string, onSuccess: (kind: string) => void) => ({
  type: 'OLD_LOOKUP_PASS_REQUEST' as const,
  visualId,
  onSuccess,
});
export const oldRegisterPassRequest = (visualId: string) => ({
  type: 'OLD_REGISTER_PASS_REQUEST' as const,
  visualId,
});
/**
 * `onBegin` runs only after the removal is confirmed. If the card is unknown or the question is
 * declined, neither callback runs.
 */
export const oldRemovePassRequest = (
  visualId: string,
  onBegin: () => void,
  onFinish: () => void,
) => ({ type: 'OLD_REMOVE_PASS_REQUEST' as const, visualId, onBegin, onFinish });
/**
 * `onFinish` also runs when the card is unknown or the server gives no reply, so it does not mean
 * success.
 */
export const oldSetPassEmailRequest = (visualId: string, email: string, onFinish: () => void) => ({
  type: 'OLD_SET_PASS_EMAIL_REQUEST' as const,
  visualId,
  email,
  onFinish,
});
