import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { mitVeloraSelector, resetFlow } from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { pushPermission } from '@/platform/pushPermission';

const askLater = (delay: number) =>
  setTimeout(
    () => navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'General' }),
    delay,
  );

/** A month ago the visitor wanted to be asked later. */
async function isTimeToAsk() {
  const asked = await persistentStorage.lastCheckPushGeneral.getPromise();
  return asked && isTimeSinceTypeQuantity(asked, 'day', 30) && (await pushPermission.mayAsk());
}

/** Offers messages from the park: after the intro's login, and to those who put it off. */
export function usePushNudge() {
  const dispatch = useAppDispatch();
  const context = useAppSelector(mitVeloraSelector.flowContext);

  // The question comes even when the visitor has gone on to another screen.
  useEffect(() => {
    void isTimeToAsk().then((isTime) => isTime && askLater(5000));
  }, []);

  useFocusEffect(
    useCallback(() => {
      if (context !== MitVeloraFlowContexts.INTRO) return;
      dispatch(resetFlow({ asLogin: false, context: MitVeloraFlowContexts.NONE }));
      askLater(2000);
    }, [context, dispatch]),
  );
}
