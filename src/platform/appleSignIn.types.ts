type AppleAnswer = {
  /** The server checks the login with these. The code can be used only once. */
  credentials: { Code: string; SigninToken: string };
  /** Apple tells it only at the visitor's first login to this app, and some visitors remove it. */
  name?: { first: string; last: string };
};

export type AppleSignIn = {
  /** Shows the button even if the server's settings turn it off. For development. */
  isForced: boolean;
  /** Undefined when the visitor cancelled or Apple failed. */
  ask: () => Promise<AppleAnswer | undefined>;
};
