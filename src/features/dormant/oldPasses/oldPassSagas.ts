/*
 * Looks up, registers, removes and updates season cards kept on the phone, using the card server.
 * `visualId` finds a card locally, while removal and email changes identify it to the server by
 * its token. Local records are changed only after the server has replied, so a failed request
 * leaves them as they were.
 */
import { call, put } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import {
  askCardServer,
  CardReason,
  explainCardError,
} from '@/features/passes/devicePasses/cardServer';
import {
  forgetRegisteredPass,
  keepRegisteredPasses,
  readRegisteredPasses,
  registerPass,
} from '@/features/passes/devicePasses/registeredPassStore';
import { passSelector } from '@/features/passes/records/passSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import type {
  oldLookupPassRequest,
  oldRegisterPassRequest,
  oldRemovePassRequest,
  oldSetPassEmailRequest,
} from './oldPassActions';

/**
 * Given to the card helpers by `lookUp` and `register`; `remove` and `setEmail` leave that
 * argument out.
 */
const goesBack = () => true;

function* findPass(visualId: string) {
  const passes = yield* appSelect(passSelector.registeredPasses);
  return passes.find((pass) => pass.visualId === visualId);
}

function* lookUp({ visualId, onSuccess }: ReturnType<typeof oldLookupPassRequest>) {
  if (!visualId) return yield* call(explainCardError, CardReason.UnknownCard, goesBack);
  // Checked before asking the server, so a card already on the phone costs no request.
  if (yield* call(findPass, visualId)) {
    return yield* call(explainCardError, CardReason.AlreadyHere, goesBack);
  }
  const reply = yield* askCardServer('registerinfo', { visualId }, goesBack);
  if (!reply) return;
  const infos = yield* appSelect(passSelector.passInfos);
  // The server's kind must also be among the kinds in the store. Only then does `onSuccess` run;
  // an unlisted kind is explained as unknown.
  const info = infos.find(({ kind }) => kind === reply.PassKind);
  if (info) onSuccess(info.kind);
  else yield* call(explainCardError, CardReason.UnknownKind, goesBack);
}

function* register({ visualId }: ReturnType<typeof oldRegisterPassRequest>) {
  const pass = yield* registerPass({ visualId }, goesBack);
  if (!pass) return;
  yield* put(appLinkRequest(scenes.getMySeasonPassScene()));
  // A card that already has an email needs only the list; one without gets a second scene, opened
  // with its `visualId`.
  if (!pass.email) yield* put(appLinkRequest(scenes.getAddedSeasonPassScene(visualId)));
}

function* confirmRemoval() {
  return yield* call(() =>
    ask({
      title: 'SEASON_PASS_INTRO_REMOVE_CARD_ALERT_TITLE',
      text: 'SEASON_PASS_INTRO_REMOVE_CARD_ALERT_TEXT',
      ok: 'SEASON_PASS_INTRO_REMOVE_CARD_ALERT_TRUE',
      cancel: 'SEASON_PASS_INTRO_REMOVE_CARD_ALERT_FALSE',
    }),
  );
}

function* remove({ visualId, onBegin, onFinish }: ReturnType<typeof oldRemovePassRequest>) {
  const pass = yield* call(findPass, visualId);
  // The card is looked up first, so no question is asked about one that is not registered.
  if (!pass || !(yield* call(confirmRemoval))) return;
  onBegin();
  // The local record goes only after the server has replied, since its token is needed for the
  // request.
  if (yield* askCardServer('delete', { token: pass.token })) {
    yield* call(forgetRegisteredPass, visualId);
  }
  onFinish();
}

function* setEmail({ visualId, email, onFinish }: ReturnType<typeof oldSetPassEmailRequest>) {
  const pass = yield* call(findPass, visualId);
  // Input of nothing but spaces becomes empty and is treated as missing. The trimmed, lowercase
  // form is both sent and stored.
  const address = email?.trim().toLowerCase();
  if (!pass || !address) yield* call(explainCardError, CardReason.UnknownCard);
  else {
    const query = { token: pass.token, email: address, permission: 'true' };
    if (yield* askCardServer('email', query)) {
      const changed = { email: address, emailPermission: true };
      // Starts from the registered cards as stored after the reply and changes only the matching
      // one. The whole list is then written back, so the others must be passed through.
      const passes = readRegisteredPasses().map((one) =>
        one.visualId === visualId ? { ...one, ...changed } : one,
      );
      yield* call(keepRegisteredPasses, passes);
      yield* put(appLinkRequest(scenes.getMySeasonPassScene()));
    }
  }
  onFinish();
}

export const oldPassSagas: SagaGroup = () => [
  takeLatest('OLD_LOOKUP_PASS_REQUEST', catchErrorAndAlert(lookUp, 'Failed to look up pass')),
  takeLatest('OLD_REGISTER_PASS_REQUEST', catchErrorAndAlert(register, 'Failed to register pass')),
  takeLatest('OLD_REMOVE_PASS_REQUEST', catchErrorAndAlert(remove, 'Failed to remove old pass')),
  takeLatest('OLD_SET_PASS_EMAIL_REQUEST', catchErrorAndAlert(setEmail, 'Failed to set email')),
];
