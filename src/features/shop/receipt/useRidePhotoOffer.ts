import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { isToday } from '@/core/time/dates';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { getRidePhotos } from '@/features/ridephotos/photos/ridePhotoHelpers';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';

/** The kinds of season card that can include ride photos. */
const photoCards = /^VC[VM]/;

const hasPhotoCard = (state: AppState) =>
  mitVeloraSelector.isLoggedIn(state) &&
  Boolean(
    mitVeloraSelector
      .passes(state)
      ?.some(({ kind = '', appliedEntitlements = [] }) =>
        Boolean(photoCards.test(kind) && appliedEntitlements.length),
      ),
  );

const hasPhotos = () => getRidePhotos().some(({ downloadUrl }) => downloadUrl);

/** Tells members with ride photos and such a card that the photos are unlocked, once a day. */
export function useRidePhotoOffer() {
  const dispatch = useAppDispatch();
  const canUnlock = useEqualSelector(hasPhotoCard);
  const lastShown = useStored(persistentStorage.lastRidePhotosPopUpDate);
  useOpenByItself({
    isDue: canUnlock && hasPhotos() && !isToday(lastShown),
    seconds: 1,
    open: () => dispatch(appLinkRequest(shopScenes.getUnlockRidePhotosPopUpScene())),
  });
}
