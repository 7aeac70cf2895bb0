/** The token is empty when the visitor cancelled. */
type FacebookAnswer = { token: string; isLimitedLogin?: boolean };

/** Opens Facebook's login dialog. Rejects when the login fails. */
export type FacebookLogin = () => Promise<FacebookAnswer>;
