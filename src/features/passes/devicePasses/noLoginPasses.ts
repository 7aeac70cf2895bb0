import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { passSelector } from '@/features/passes/records/passSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { watchScreen } from '@/navigation/watchScreen';

import { askCardServer } from './cardServer';
import { forgetRegisteredPass } from './registeredPassStore';

/** Removes a card from the phone while the user is not logged in. */
export function* noLoginRemovePass({ visualId }: { visualId: string }) {
  const passes = yield* appSelect(passSelector.registeredPasses);
  const pass = passes.find((one) => one.visualId === visualId);
  if (!pass) return;
  const isStillOpen = watchScreen();
  if (!(yield* askCardServer('delete', { token: pass.token }))) return;
  yield* call(forgetRegisteredPass, visualId);
  if (isStillOpen()) yield* put(appLinkRequest(scenes.getHomeScene()));
}
