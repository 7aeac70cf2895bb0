import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';

/** The id of a member with a season card that ends and cannot be renewed. */
function findMemberToAsk(state: AppState) {
  const kinds = settingsSelector.getZBNOfferKinds(state) ?? [];
  const isMeant =
    settingsSelector.getZBNOfferEnabled(state) &&
    mitVeloraSelector.isLoggedIn(state) &&
    mitVeloraSelector.passes(state)?.some(({ kind = '' }) => kinds.includes(kind));
  return isMeant ? mitVeloraSelector.profile(state)?.profileId : undefined;
}

/** Whether the loading screen or a task that the visitor waits for covers the app. */
const isCovered = (state: AppState) =>
  mainSelector.showLoading(state) || spinnerSelector.spinners(state).length > 0;

/**
 * Offers another season card to members whose card ends, once for each member and phone. Belongs
 * beside the tabs: waits until no other screen is open above them. Renders nothing.
 */
export function ZBNOffer() {
  const isInFront = useIsFocused();
  const isFree = !useAppSelector(isCovered) && isInFront;
  const member = useAppSelector(findMemberToAsk);
  useEffect(() => {
    const { zbnExpirationPopup } = persistentStorage;
    const asked = zbnExpirationPopup.get() ?? [];
    if (!isFree || !member || asked.includes(member)) return undefined;
    // After a start or a login, the app first asks about push messages, up to 5 s later.
    const timer = setTimeout(() => {
      zbnExpirationPopup.set([...asked, member]);
      navigationService.navigate('ZBN_EXPIRATION_POPUP_SCENE');
    }, 6 * SECOND);
    return () => clearTimeout(timer);
  }, [isFree, member]);
  return null;
}
