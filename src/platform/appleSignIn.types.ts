/** The server checks the login with these. The code can be used only once. */
type AppleAnswer = { Code: string; SigninToken: string };

export type AppleSignIn = {
  /** Shows the button even if the server's settings turn it off. For development. */
  isForced: boolean;
  /** Undefined when the visitor cancelled or Apple failed. */
  ask: () => Promise<AppleAnswer | undefined>;
};
