/** The part of the park's server that keeps a member's own account. */
export const accountController = '/MitVelora/AccountApp';
