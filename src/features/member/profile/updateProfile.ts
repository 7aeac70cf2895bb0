import { call, put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { sendTokenToDynamics } from '@/engagement/push/sendTokenToDynamics';
import { filterDigitalPackages } from '@/features/passes/digitalPackages/digitalPackageActions';

import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileWire } from './profileWire';

const DIGITAL_PACKAGE = 'PackageEntranceTourPass';

/** Updates the profile from a server answer. Without a profile in the answer, nothing changes. */
export function* updateProfile(wire: ProfileWire | null | undefined) {
  if (!wire) return;
  const profile = assembleProfile(wire);
  yield* call(applyProfile, profile);
  // The app does not wait for the marketing service.
  if (profile.primaryContactId) void sendTokenToDynamics(profile.primaryContactId);
  const packages = profile.tickets.filter((ticket) => ticket.displayGroup === DIGITAL_PACKAGE);
  yield* put(filterDigitalPackages(packages.map(({ visualId }) => visualId)));
  persistentStorage.lastUpdatedProfile.set(Date.now());
}
