/** Asks the park to delete the account of who is logged in. */
export const deleteProfileRequest = () => ({ type: 'DELETE_PROFILE_REQUEST' as const });
