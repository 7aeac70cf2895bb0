import { call } from 'typed-redux-saga';

import { textSelector } from '@/core/language/textSlice';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import type { appTermsAcceptedRequest, introNavigateNextRequest } from '@/core/start/introActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';

import { introNavigateNext } from './introNavigateNext';

/**
 * Remembers which version of the terms the visitor has accepted. An older version never replaces a
 * newer one.
 */
function* appTermsAcceptedSaga() {
  const getText = yield* appSelect(textSelector.getText);
  const version = parseInt(getText('AppTermsVersion'), 10) || 0;
  const { lastAcceptedAppTermsVersion } = persistentStorage;
  lastAcceptedAppTermsVersion.set(Math.max(version, lastAcceptedAppTermsVersion.get() ?? 0));
  yield* call(introNavigateNext, { clearIntroOnDone: true });
}

export const introSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof appTermsAcceptedRequest>>(
    'APP_TERMS_ACCEPTED_REQUEST',
    appTermsAcceptedSaga,
  ),
  takeLatest<ReturnType<typeof introNavigateNextRequest>>(
    'INTRO_NAVIGATE_NEXT_REQUEST',
    introNavigateNext,
  ),
];
