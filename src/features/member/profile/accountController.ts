/** The server's path for the member's own account. */
export const accountController = '/MitVelora/AccountApp';
