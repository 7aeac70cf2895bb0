type Callback = () => void;

/** The user has just completed something, so ask for a review soon. */
export const scheduleReviewFlowRequest = () => ({
  type: 'SCHEDULE_REVIEW_FLOW_REQUEST' as const,
});

/** Something has gone wrong since then, so this is no time for the question. */
export const cancelReviewFlowRequest = () => ({ type: 'CANCEL_REVIEW_FLOW_REQUEST' as const });

/** Asks for a review now, if the rules allow it. */
export const commenceReviewFlow = () => ({ type: 'COMMENCE_REVIEW_FLOW_REQUEST' as const });

/** Opens the store's own rating dialog. */
export const submitAppReview = (onSuccess: Callback) => ({
  type: 'SUBMIT_APP_REVIEW_REQUEST' as const,
  onSuccess,
});

/** Sends a complaint about the app to the park. */
export const sendBadReview = (comment: string, onSuccess: Callback) => ({
  type: 'SEND_BAD_REVIEW_REQUEST' as const,
  comment,
  onSuccess,
});
