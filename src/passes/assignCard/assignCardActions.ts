/** Takes the card that somebody has sent to the member. */
export const receiveCardTokenRequest = (token: string) => ({
  type: 'RECEIVE_CARD_TOKEN_REQUEST' as const,
  token,
});
