import { useEffect } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { pushOffer } from '@/platform/pushOffer';

/** "Later" means in a month. */
async function isTimeToOffer() {
  if (!(await pushOffer.isDue())) return false;
  const refused = await persistentStorage.lastCheckPushZul.getPromise();
  return !refused || isTimeSinceTypeQuantity(refused, 'day', 30);
}

/** Offers members of the programme messages about new benefits. */
export function usePushOffer() {
  const isMember = useAppSelector(mitVeloraSelector.hasZul);
  useEffect(() => {
    if (!isMember) return;
    let isOpen = true;
    void isTimeToOffer()
      .catch(() => false)
      .then((isTime) => {
        if (isTime && isOpen) {
          navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'Zul' });
        }
      });
    return () => void (isOpen = false);
  }, [isMember]);
}
