import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';

import type { AppleSignIn } from './appleSignIn.types';

const { EMAIL, FULL_NAME } = AppleAuthenticationScope;

export const appleSignIn: AppleSignIn = {
  isForced: false,
  ask: async () => {
    try {
      const answer = await signInAsync({ requestedScopes: [EMAIL, FULL_NAME] });
      const { givenName, familyName } = answer.fullName ?? {};
      return {
        credentials: {
          Code: answer.authorizationCode ?? '',
          SigninToken: answer.identityToken ?? '',
        },
        name:
          givenName || familyName ? { first: givenName ?? '', last: familyName ?? '' } : undefined,
      };
    } catch (error) {
      const { code, message } = error as { code?: string; message?: string };
      if (code !== 'ERR_REQUEST_CANCELED') console.log('APPLE SIGN IN ERROR:', message, code);
      return undefined;
    }
  },
};
