import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { SECOND } from '@/core/time/durations';
import { mayOfferPushMessages } from '@/engagement/push/pushPermission';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { endFlow, mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { perRun } from '@/platform/perRun';

/** Whether at least 30 days have passed since the visitor chose "later". */
async function isTimeToAsk() {
  const asked = await persistentStorage.lastCheckPushGeneral.getPromise();
  return asked && isTimeSinceTypeQuantity(asked, 'day', 30) && (await mayOfferPushMessages());
}

const afterIntro = { delay: 2 * SECOND, isDue: mayOfferPushMessages };
const afterLater = { delay: 5 * SECOND, isDue: isTimeToAsk };

const thisRun = perRun<{ question?: typeof afterIntro | typeof afterLater }>(() => ({
  /** Removed once the visitor was asked, or needs not be asked. */
  question: afterLater,
}));

/**
 * Asks for permission to send push messages: after the intro, and again 30 days after "later". If the
 * visitor opens another screen before that, such as a ticket, the question waits for their return.
 */
export function usePushNudge() {
  const dispatch = useAppDispatch();
  const context = useAppSelector(mitVeloraSelector.flowContext);

  useFocusEffect(
    useCallback(() => {
      if (context === MitVeloraFlowContexts.INTRO) {
        thisRun().question = afterIntro;
        dispatch(endFlow());
      }
      const { question } = thisRun();
      if (!question) return;
      const timer = setTimeout(() => {
        thisRun().question = undefined;
        void question.isDue().then((isDue) => {
          if (isDue) navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'General' });
        });
      }, question.delay);
      return () => clearTimeout(timer);
    }, [context, dispatch]),
  );
}
