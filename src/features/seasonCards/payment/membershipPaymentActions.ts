/** Loads the saved payment cards. With `redirect` the payment sheet for the season card follows. */
export const getSavedCreditCardsRequest = (redirect: boolean) => ({
  type: 'GET_SAVED_CREDIT_CARDS' as const,
  redirect,
});

export const removeCreditCardRequest = (cardId: string) => ({
  type: 'REMOVE_CREDIT_CARD' as const,
  cardId,
});

export const cancelVeloraCardRequest = (visualId: string, reason: string, comment: string) => ({
  type: 'CANCEL_VELORA_CARD' as const,
  visualId,
  reason,
  comment,
});

/** Undoes a cancellation. */
export const resumeSubscriptionRequest = (visualId: string) => ({
  type: 'RESUME_VELORA_CARD' as const,
  visualId,
});

export const startAddNewCreditCardRequest = () => ({ type: 'START_ADD_NEW_CREDIT_CARD' as const });

export const startAddMobilePaySubscriptionRequest = () => ({
  type: 'START_ADD_MOBILEPAY_SUBSCRIPTION' as const,
});

/** `onError` is called when the payment failed and the member can try again. */
export const membershipUseExistingCreditCardRequest = (onError: () => void, paymentId: string) => ({
  type: 'USE_EXISTING_CREDIT_CARD' as const,
  onError,
  paymentId,
});
