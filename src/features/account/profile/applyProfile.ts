import { put } from 'typed-redux-saga';

import { appSelect } from '../../core/app/select';
import { persistentStorage } from '../../core/storage/persistentStorage';
import { refreshZulDataRequest } from '../../zul/benefits/zulDataActions';
import { mitVeloraSelector, setProfile } from '../mitVeloraSlice';

import type { Profile } from './assembleProfile';

/** Keeps and shows a changed profile; who has just joined the loyalty programme gets its data. */
export function* applyProfile(profile: Profile) {
  const hadZul = yield* appSelect(mitVeloraSelector.hasZul);
  void persistentStorage.profile.set(profile);
  yield* put(setProfile(profile));
  if (!hadZul && (yield* appSelect(mitVeloraSelector.hasZul))) yield* put(refreshZulDataRequest());
}
