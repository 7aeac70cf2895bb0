/** What the park's server asks Apple with; the code serves once. */
type AppleAnswer = { Code: string; SigninToken: string };

export type AppleSignIn = {
  /** Offered whatever the park's settings say: a switch for development. */
  isForced: boolean;
  /** Nothing when the visitor changed his mind or Apple failed. */
  ask: () => Promise<AppleAnswer | undefined>;
};
