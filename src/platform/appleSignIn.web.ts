import type { AppleSignIn } from './appleSignIn.types';
import { askForAccount } from './standInDialog.web';

export const appleSignIn: AppleSignIn = {
  // In a browser the button is shown only at "/?apple".
  isForced: new URLSearchParams(globalThis.location?.search).has('apple'),
  ask: async () => {
    const answer = await askForAccount('Apple');
    if (answer !== 'logIn') return undefined;
    return {
      credentials: { Code: 'browser', SigninToken: 'browser' },
      name: { first: 'Emil', last: 'Dahl' },
    };
  },
};
