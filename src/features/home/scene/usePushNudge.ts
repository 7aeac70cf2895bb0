import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isTimeToOfferPush, mayOfferPushMessages } from '@/engagement/push/pushPermission';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { endFlow, mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { perRun } from '@/platform/perRun';

/** Only visitors who chose "later" are asked again. */
async function isTimeToAsk() {
  const { lastCheckPushGeneral } = persistentStorage;
  return (
    Boolean(await lastCheckPushGeneral.getPromise()) && isTimeToOfferPush(lastCheckPushGeneral)
  );
}

const afterIntro = { seconds: 2, isAllowed: mayOfferPushMessages };
const afterLater = { seconds: 5, isAllowed: isTimeToAsk };

const thisRun = perRun<{ question?: typeof afterIntro | typeof afterLater }>(() => ({
  /** Removed once the visitor was asked. */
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
      if (context !== MitVeloraFlowContexts.INTRO) return;
      thisRun().question = afterIntro;
      dispatch(endFlow());
    }, [context, dispatch]),
  );

  const { question } = thisRun();
  useOpenByItself({
    ...(question ?? afterLater),
    isDue: question !== undefined,
    open: () => {
      thisRun().question = undefined;
      navigationService.navigate('NOTIFICATION_POP_UP_SCENE', { theme: 'General' });
    },
  });
}
