import { call, put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { trackAddPass } from '@/engagement/tracking/facebookServices';
import {
  assembleRegisteredPasses,
  type RegisteredPass,
} from '@/features/passes/records/assembleRegisteredPasses';
import { setRegisteredPasses } from '@/features/passes/records/passSlice';
import { noteShown } from '@/server/requests/answerOrder';

import { askCardServer } from './cardServer';

export const readRegisteredPasses = () => persistentStorage.registeredPasses.get() ?? [];

/** Saves the cards registered on this phone and puts them into the store. */
export function* keepRegisteredPasses(passes: RegisteredPass[]) {
  // A list that the card server sent before this change is ignored.
  noteShown('registeredpass');
  persistentStorage.registeredPasses.set(passes);
  yield* put(setRegisteredPasses(passes));
}

export function* forgetRegisteredPass(gone: string) {
  yield* call(
    keepRegisteredPasses,
    readRegisteredPasses().filter(({ visualId }) => visualId !== gone),
  );
}

/** Registers a card on this phone. Returns undefined if that failed. */
export function* registerPass(
  { visualId, firstName }: { visualId: string; firstName?: string },
  goesBack?: (reason: number | undefined) => boolean,
) {
  const reply = yield* askCardServer('requestRegister', { visualId, firstName }, goesBack);
  if (!reply) return undefined;
  const card = { IsCardRead: false, ...reply, IsValid: true, VisualId: visualId };
  const passes = assembleRegisteredPasses([card], readRegisteredPasses(), false, false);
  yield* call(keepRegisteredPasses, passes);
  trackAddPass();
  return passes[0];
}
