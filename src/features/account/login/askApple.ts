import { call } from 'typed-redux-saga';

import { whileDialogIsOpen } from '@/core/interruptions/interruptions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appleSignIn } from '@/platform/appleSignIn';
import { perRun } from '@/platform/perRun';

/** The name that Apple has told at the last login. */
const thisRun = perRun<{ name?: { first: string; last: string } }>(() => ({}));

/** Stores that name for purchases. Call it again after the data of another member was deleted. */
export function keepAppleName() {
  const { name } = thisRun();
  if (!name) return;
  persistentStorage.purchaseFirstName.set(name.first);
  persistentStorage.purchaseLastName.set(name.last);
  // These names no longer belong to an earlier sign-up by e-mail.
  persistentStorage.signUpEmail.set(null);
}

/**
 * Logs in with Apple. Keeps the name for purchases before the server is asked: if the server refuses or
 * has new terms, Apple does not tell the name again.
 */
export function* askApple() {
  const { credentials, name } = (yield* call(() => whileDialogIsOpen(appleSignIn.ask()))) ?? {};
  thisRun().name = name;
  keepAppleName();
  return credentials;
}
