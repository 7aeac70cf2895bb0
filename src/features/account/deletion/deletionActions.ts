/** Deletes the account of the logged-in member. */
export const deleteProfileRequest = () => ({ type: 'DELETE_PROFILE_REQUEST' as const });
