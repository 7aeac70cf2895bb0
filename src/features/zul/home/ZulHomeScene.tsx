import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';

import { settingsSelector } from '@/core/config/settingsSlice';
import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FinalizeProfileGate } from '@/features/member/gates/FinalizeProfileGate';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { ZulChangeLanguageSubscene } from '@/features/zul/gates/ZulChangeLanguageSubscene';
import { ZulDescriptionSubscene } from '@/features/zul/gates/ZulDescriptionSubscene';
import { zulShowIntroScenes } from '@/features/zul/intro/introActions';
import { isOnItsWay } from '@/server/requests/answerOrder';

import { ZulMemberView } from './ZulMemberView';

/** First screen of the loyalty tab: the member's benefits, or the next step to get them. */
export function ZulHomeScene() {
  const isInLanguage = useAppSelector(settingsSelector.zulEnabledForLanguage);
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isMember = useAppSelector(mitVeloraSelector.hasZul);
  const isComplete = useAppSelector(mitVeloraSelector.hasRequiredData);
  // Before the data is loaded, and after a reset, the profile has no slots.
  const hasData = useAppSelector((state) => zulSelector.zulProfile(state)?.slots !== undefined);
  const isPaused = !useIsFocused();
  useIntro(isMember);
  useMissingData(isMember && !hasData);

  if (!isInLanguage) return <ZulChangeLanguageSubscene />;
  if (isLoggedIn && !isComplete) return <FinalizeProfileGate />;
  if (isMember && hasData) return <ZulMemberView isPaused={isPaused} />;
  return <ZulDescriptionSubscene isPaused={isPaused} />;
}

/** Loads the benefits when the member opens this tab, if an earlier request has failed. */
function useMissingData(isMissing: boolean) {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      if (isMissing && !isOnItsWay('zulBenefits')) dispatch(refreshZulDataRequest());
    }, [dispatch, isMissing]),
  );
}

/** Shows the intro once to each new member. */
function useIntro(isMember: boolean) {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!isMember || getCurrentLanguage() !== 'da') return;
      void persistentStorage.zulOnboardingShown
        .getPromise()
        .then((wasShown) => !wasShown && dispatch(zulShowIntroScenes()))
        .catch(console.log);
    }, [dispatch, isMember]),
  );
}
