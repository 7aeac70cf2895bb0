/** An empty token: the visitor changed his mind. */
type FacebookAnswer = { token: string; isLimitedLogin?: boolean };

/** Logs in with Facebook, in its own dialog. It fails when Facebook does. */
export type FacebookLogin = () => Promise<FacebookAnswer>;
