/** Reloads the member's loyalty data. */
export const refreshZulDataRequest = () => ({ type: 'REFRESH_ZUL_DATA_REQUEST' as const });

/** Deletes the member's loyalty data from the phone. */
export const resetZulDataRequest = () => ({ type: 'RESET_ZUL_DATA_REQUEST' as const });
