import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { addPassNavigateForwardRequest } from '@/features/passes/addPass/addPassActions';
import { addPassSetNoEmail } from '@/features/passes/addPass/addPassSlice';
import { passSelector } from '@/features/passes/records/passSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { askCardServer, CardReason } from './cardServer';
import { forgetRegisteredPass, registerPass } from './registeredPassStore';

/** Registers a card on the phone while the user is not logged in. */
export function* noLoginAddPass(card: { visualId: string; firstName: string }) {
  // Go back only for a wrong name: the user can correct it on the previous screen.
  const pass = yield* registerPass(card, (reason) => reason === CardReason.WrongName);
  if (!pass) return;
  yield* put(addPassSetNoEmail(!pass.email));
  yield* put(addPassNavigateForwardRequest());
}

/** Removes a card from the phone while the user is not logged in. */
export function* noLoginRemovePass({ visualId }: { visualId: string }) {
  const passes = yield* appSelect(passSelector.registeredPasses);
  const pass = passes.find((one) => one.visualId === visualId);
  if (!pass) return;
  if (!(yield* askCardServer('delete', { token: pass.token }))) return;
  yield* call(forgetRegisteredPass, visualId);
  yield* put(appLinkRequest(scenes.getHomeScene()));
}
