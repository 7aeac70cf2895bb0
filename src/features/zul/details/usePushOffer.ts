import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppSelector } from '@/core/store/hooks';
import { isTimeToOfferPush } from '@/engagement/push/pushPermission';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';

/** Asks members for permission to send push messages about new benefits. */
export function usePushOffer() {
  useOpenByItself({
    isDue: useAppSelector(mitVeloraSelector.hasZul),
    isAllowed: () => isTimeToOfferPush(persistentStorage.lastCheckPushZul),
    seconds: 1,
    open: () => navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'Zul' }),
  });
}
