import { useEffect } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { navigationService } from '@/navigation/navigationService';

import { MessageSheet } from './MessageSheet';

/** Tells holders of a season card that their ride photos are unlocked, once a day. */
export function UnlockRidePhotosPopUpScene() {
  useEffect(() => persistentStorage.lastRidePhotosPopUpDate.set(Date.now()), []);
  return (
    <MessageSheet
      titleId="UnlockRidePhotosTitle"
      textId="UnlockRidePhotosDescription"
      buttonId="UnlockRidePhotosConfirmButton"
      onPress={() => navigationService.removeFromFlow(['UNLOCK_RIDEPHOTOS_POPUP_SCENE'])}
    />
  );
}
