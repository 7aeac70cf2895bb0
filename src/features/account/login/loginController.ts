/** The part of the park's server that logs in, signs up and sends links by mail. */
export const loginController = '/MitVelora/MitVuruzaZivLogin';
