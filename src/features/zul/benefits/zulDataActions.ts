/** Asks for the member's loyalty data anew. */
export const refreshZulDataRequest = () => ({ type: 'REFRESH_ZUL_DATA_REQUEST' as const });

/** Forgets the member's loyalty data. */
export const resetZulDataRequest = () => ({ type: 'RESET_ZUL_DATA_REQUEST' as const });
