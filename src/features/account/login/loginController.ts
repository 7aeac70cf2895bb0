/** The server's path for login, sign-up and links sent by mail. */
export const loginController = '/MitVelora/MitVuruzaZivLogin';
