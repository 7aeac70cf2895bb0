type Callback = () => void;

/** The visitor has just succeeded at something: a good moment to ask how the app is liked. */
export const scheduleReviewFlowRequest = () => ({
  type: 'SCHEDULE_REVIEW_FLOW_REQUEST' as const,
});

/** Asks at once, if the rules allow it. */
export const commenceReviewFlow = () => ({ type: 'COMMENCE_REVIEW_FLOW_REQUEST' as const });

/** Hands the visitor to the store's own question for stars. */
export const submitAppReview = (onSuccess: Callback) => ({
  type: 'SUBMIT_APP_REVIEW_REQUEST' as const,
  onSuccess,
});

/** Sends the park a complaint about the app. */
export const sendBadReview = (comment: string, onSuccess: Callback) => ({
  type: 'SEND_BAD_REVIEW_REQUEST' as const,
  comment,
  onSuccess,
});
