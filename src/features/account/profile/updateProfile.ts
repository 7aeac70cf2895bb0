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

/** An offer for who holds a card that is about to end: once for each member and phone. */
function* offerNewCard({ profileId, passes }: Profile) {
  const { zbnExpirationPopup } = persistentStorage;
  const told = zbnExpirationPopup.get();
  if (!told || told.includes(profileId)) return;
  if (!(yield* appSelect(settingsSelector.getZBNOfferEnabled))) return;
  const kinds = ((yield* appSelect(settingsSelector.getZBNOfferKinds)) ?? []).map(String);
  if (!passes.some(({ kind = '' }) => kinds.includes(kind))) return;
  zbnExpirationPopup.set([...told, profileId]);
  navigationService.navigate('ZBN_EXPIRATION_POPUP_SCENE');
}

/** Takes in the profile that a call of the park's server has answered; without one all stays. */
export function* updateProfile(wire: ProfileWire | null | undefined) {
  if (!wire) return;
  const profile = assembleProfile(wire);
  yield* call(applyProfile, profile);
  // Nobody waits for the marketing service.
  if (profile.primaryContactId) void sendTokenToDynamics(profile.primaryContactId);
  const packages = profile.tickets.filter((ticket) => ticket.displayGroup === DIGITAL_PACKAGE);
  yield* put(filterDigitalPackages(packages.map(({ visualId }) => visualId)));
  yield* call(offerNewCard, profile);
  persistentStorage.lastUpdatedProfile.set(Date.now());
}
