import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { mayOfferPushMessages } from '@/engagement/push/pushPermission';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';

/** After the user said "later", ask again after 30 days. */
async function isTimeToOffer() {
  if (!(await mayOfferPushMessages())) return false;
  const refused = await persistentStorage.lastCheckPushZul.getPromise();
  return !refused || isTimeSinceTypeQuantity(refused, 'day', 30);
}

/** Asks members for permission to send push messages about new benefits. */
export function usePushOffer() {
  useOpenByItself({
    isDue: useAppSelector(mitVeloraSelector.hasZul),
    isAllowed: isTimeToOffer,
    seconds: 1,
    open: () => navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'Zul' }),
  });
}
