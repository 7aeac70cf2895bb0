import { ask } from '@/core/alerts/alerts';
import { useOpenByItself } from '@/core/interruptions/useOpenByItself';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { perRun } from '@/platform/perRun';

const thisRun = perRun(() => ({ isAsked: false }));

/**
 * Whether the profile lacks details that the park needs. Returns true only for members who own nothing
 * yet. All others need their cards and tickets at the gate, so they are asked later, once in each run.
 */
export function useMissingDetails() {
  const dispatch = useAppDispatch();
  const isMissing = !useAppSelector(mitVeloraSelector.hasRequiredData);
  const ownsSomething = useAppSelector((state) => {
    const { passes = [], tickets = [] } = mitVeloraSelector.profile(state) ?? {};
    return passes.length + tickets.length > 0;
  });
  const askForDetails = async () => {
    thisRun().isAsked = true;
    const isAgreed = await ask({
      title: 'AppFinalizeProfileGateTitle',
      text: { raw: '' },
      ok: 'AppFinalizeProfileGateButton',
      cancel: 'CreateProfileAddInformationLater',
    });
    if (isAgreed) dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene()));
  };
  useOpenByItself({
    isDue: isMissing && ownsSomething && !thisRun().isAsked,
    open: () => void askForDetails(),
  });
  return isMissing && !ownsSomething;
}
