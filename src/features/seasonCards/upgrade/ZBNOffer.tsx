import { settingsSelector } from '@/core/config/settingsSlice';
import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';

/** The id of a member with a season card that ends and cannot be renewed. */
function findMemberToAsk(state: AppState) {
  const kinds = settingsSelector.getZBNOfferKinds(state) ?? [];
  const isMeant =
    settingsSelector.getZBNOfferEnabled(state) &&
    mitVeloraSelector.isLoggedIn(state) &&
    mitVeloraSelector.passes(state)?.some(({ kind = '' }) => kinds.includes(kind));
  return isMeant ? mitVeloraSelector.memberId(state) : undefined;
}

/**
 * Offers another season card to members whose card ends, once for each member and phone. Belongs
 * beside the tabs: waits until no other screen is open above them. Renders nothing.
 */
export function ZBNOffer() {
  const { zbnExpirationPopup } = persistentStorage;
  const asked = useStored(zbnExpirationPopup) ?? [];
  const member = useAppSelector(findMemberToAsk);
  useOpenByItself({
    isDue: member !== undefined && !asked.includes(member),
    // After a start or a login, the app first asks about push messages, up to 5 s later.
    seconds: 6,
    open: () => {
      if (member) zbnExpirationPopup.set([...asked, member]);
      navigationService.navigate('ZBN_EXPIRATION_POPUP_SCENE');
    },
  });
  return null;
}
