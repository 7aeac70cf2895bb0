import { call, put } from 'typed-redux-saga';

import { settingsSelector } from '@/core/config/settingsSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { sendTokenToDynamics } from '@/engagement/push/sendTokenToDynamics';
import { filterDigitalPackages } from '@/features/passes/digitalPackages/digitalPackageActions';
import { navigationService } from '@/navigation/navigationService';

import { applyProfile } from './applyProfile';
import { assembleProfile, type Profile } from './assembleProfile';
import type { ProfileWire } from './profileWire';

const DIGITAL_PACKAGE = 'PackageEntranceTourPass';

/**
 * Offers a new card to members whose kind of card cannot be renewed. Shown once per member and
 * phone.
 */
function* offerNewCard({ profileId, passes }: Profile) {
  const { zbnExpirationPopup } = persistentStorage;
  const offeredTo = zbnExpirationPopup.get();
  if (!offeredTo || offeredTo.includes(profileId)) return;
  if (!(yield* appSelect(settingsSelector.getZBNOfferEnabled))) return;
  const kinds = ((yield* appSelect(settingsSelector.getZBNOfferKinds)) ?? []).map(String);
  if (!passes.some(({ kind = '' }) => kinds.includes(kind))) return;
  zbnExpirationPopup.set([...offeredTo, profileId]);
  navigationService.navigate('ZBN_EXPIRATION_POPUP_SCENE');
}

/** Updates the profile from a server answer. Without a profile in the answer, nothing changes. */
export function* updateProfile(wire: ProfileWire | null | undefined) {
  if (!wire) return;
  const profile = assembleProfile(wire);
  yield* call(applyProfile, profile);
  // The app does not wait for the marketing service.
  if (profile.primaryContactId) void sendTokenToDynamics(profile.primaryContactId);
  const packages = profile.tickets.filter((ticket) => ticket.displayGroup === DIGITAL_PACKAGE);
  yield* put(filterDigitalPackages(packages.map(({ visualId }) => visualId)));
  yield* call(offerNewCard, profile);
  persistentStorage.lastUpdatedProfile.set(Date.now());
}
