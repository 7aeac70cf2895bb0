import type { AppleSignIn } from './appleSignIn.types';
import { askForAccount } from './standInDialog.web';

export const appleSignIn: AppleSignIn = {
  // A browser has no Apple of its own: "/?apple" shows the button all the same.
  isForced: new URLSearchParams(globalThis.location?.search).has('apple'),
  ask: async () => {
    const answer = await askForAccount('Apple');
    return answer === 'logIn' ? { Code: 'browser', SigninToken: 'browser' } : undefined;
  },
};
