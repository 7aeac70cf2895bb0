import { call } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { appleSignIn } from '@/platform/appleSignIn';

/**
 * Logs in with Apple. Keeps the name for purchases before the server is asked: if the server refuses or
 * has new terms, Apple does not tell the name again.
 */
export function* askApple() {
  const { credentials, name } = (yield* call(appleSignIn.ask)) ?? {};
  if (name) {
    persistentStorage.purchaseFirstName.set(name.first);
    persistentStorage.purchaseLastName.set(name.last);
    // These names no longer belong to an earlier sign-up by e-mail.
    persistentStorage.signUpEmail.set(null);
  }
  return credentials;
}
