const MAX_TICKETS_IN_APP = 10;

/** Tickets of larger orders are only sent by email and never reach the account. */
export const isSentByMail = (quantity: number) => quantity > MAX_TICKETS_IN_APP;
