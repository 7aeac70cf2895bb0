import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { mitVeloraSelector, resetFlow } from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { pushPermission } from '@/platform/pushPermission';

const openQuestionAfter = (delay: number) =>
  setTimeout(
    () => navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'General' }),
    delay,
  );

/** Whether at least 30 days have passed since the visitor chose "later". */
async function isTimeToAsk() {
  const asked = await persistentStorage.lastCheckPushGeneral.getPromise();
  return asked && isTimeSinceTypeQuantity(asked, 'day', 30) && (await pushPermission.mayAsk());
}

/**
 * Asks for permission to send push messages: after the login in the intro, and again 30 days after
 * "later".
 */
export function usePushNudge() {
  const dispatch = useAppDispatch();
  const context = useAppSelector(mitVeloraSelector.flowContext);

  // Also asks if the visitor has opened another screen by then.
  useEffect(() => {
    void isTimeToAsk().then((isTime) => isTime && openQuestionAfter(5000));
  }, []);

  useFocusEffect(
    useCallback(() => {
      if (context !== MitVeloraFlowContexts.INTRO) return;
      dispatch(resetFlow({ asLogin: false, context: MitVeloraFlowContexts.NONE }));
      openQuestionAfter(2000);
    }, [context, dispatch]),
  );
}
