import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { addPassNavigateForwardRequest } from '@/features/passes/addPass/addPassActions';
import { addPassSetNoEmail } from '@/features/passes/addPass/addPassSlice';
import { passSelector } from '@/features/passes/records/passSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { askCardServer, CardReason } from './cardServer';
import { forgetRegisteredPass, registerPass } from './registeredPassStore';

/** Adds a card to the phone of somebody who is not logged in. */
export function* noLoginAddPass(card: { visualId: string; firstName: string }) {
  // Only a wrong name can be put right on the screen before.
  const pass = yield* registerPass(card, (reason) => reason === CardReason.WrongName);
  if (!pass) return;
  yield* put(addPassSetNoEmail(!pass.email));
  yield* put(addPassNavigateForwardRequest());
}

/** Takes a card off such a phone. */
export function* noLoginRemovePass({ visualId }: { visualId: string }) {
  const passes = yield* appSelect(passSelector.registeredPasses);
  const pass = passes.find((one) => one.visualId === visualId);
  if (!pass) return;
  if (!(yield* askCardServer('delete', { token: pass.token }))) return;
  yield* call(forgetRegisteredPass, visualId);
  yield* put(appLinkRequest(scenes.getHomeScene()));
}
