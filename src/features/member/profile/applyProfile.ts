import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';

import type { Profile } from './assembleProfile';

/** Stores and shows a changed profile. Loads the loyalty data if the member has just joined. */
export function* applyProfile(profile: Profile) {
  const hadZul = yield* appSelect(mitVeloraSelector.hasZul);
  persistentStorage.profile.set(profile);
  yield* put(setProfile(profile));
  if (!hadZul && (yield* appSelect(mitVeloraSelector.hasZul))) yield* put(refreshZulDataRequest());
}
