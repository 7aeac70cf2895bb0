import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector, setProfile } from '@/features/account/mitVeloraSlice';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';

import type { Profile } from './assembleProfile';

/** Keeps and shows a changed profile; who has just joined the loyalty programme gets its data. */
export function* applyProfile(profile: Profile) {
  const hadZul = yield* appSelect(mitVeloraSelector.hasZul);
  persistentStorage.profile.set(profile);
  yield* put(setProfile(profile));
  if (!hadZul && (yield* appSelect(mitVeloraSelector.hasZul))) yield* put(refreshZulDataRequest());
}
