import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { MembershipNBASale } from '@/features/passes/recommendedActions/recommendedActionConfigs';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { upgradePassScenes } from '@/navigation/scenes/upgradePassScenes';

/**
 * The upgrade that the park offers for one of the member's cards: "365" leads to a better card, "kvr"
 * to a card with a subscription. If both are offered, "365" is shown.
 */
function findOffer(state: AppState): '365' | 'kvr' | undefined {
  if (!mitVeloraSelector.isLoggedIn(state)) return undefined;
  // A card without a holder cannot be upgraded yet.
  const sales = (mitVeloraSelector.passes(state) ?? []).map(
    ({ details }) => details.hasUser && details.recommendedActionSale,
  );
  if (sales.includes(MembershipNBASale.UpgradeSubscriptionOffer)) return '365';
  return sales.includes(MembershipNBASale.UpgradeGiftcardOffer) ? 'kvr' : undefined;
}

const monthOf = (time: number) => {
  const date = new Date(time);
  return date.getFullYear() * 12 + date.getMonth();
};

/** Shows a possible upgrade on the account page, once a month. */
export function useCheckForPassUpgrade() {
  const dispatch = useAppDispatch();
  const offer = useAppSelector(findOffer);
  const last = useStored(persistentStorage.showUpgradePassPopUpDate);
  useOpenByItself({
    isDue: Boolean(offer) && !(last && monthOf(last) === monthOf(Date.now())),
    open: () => {
      // Also stored here, in case the app is closed while the pop-up is open.
      persistentStorage.showUpgradePassPopUpDate.set(Date.now());
      dispatch(appLinkRequest(upgradePassScenes.getUpgradePassPopUp(offer === 'kvr')));
    },
  });
}
