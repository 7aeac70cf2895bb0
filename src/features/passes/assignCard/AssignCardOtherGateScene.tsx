import { showAlert } from '@/core/alerts/alerts';
import { getDeviceHeight } from '@/core/config/buildConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { Button } from '@/ui/buttons/Button';
import { Group } from '@/ui/layout/Group';

import { setAssignCardContext, setAssignCardNoEmailBirthday } from './assignCardSlice';
import { AssignSheet } from './AssignSheet';
import { StepPage } from './StepPage';

const height = getDeviceHeight() < 600 ? undefined : 500;

/** Asks whether the card holder has an email address. */
export function AssignCardOtherGate() {
  const dispatch = useAppDispatch();
  const ownEmail = useAppSelector(mitVeloraSelector.primaryEmail);
  const chooseEmail = () => {
    dispatch(setAssignCardContext('ASSIGN_CARD_OTHER_EMAIL'));
    dispatch(appLinkRequest(revurozavaScenes.getAssignCardOtherEmail()));
  };
  const chooseNoEmail = () => {
    // The park writes to the member about the card.
    if (!ownEmail) {
      void showAlert({
        title: 'AssignCardSelfProfileErrorTitle',
        text: 'CardNeedsYourEmail',
        onOk: () => dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene())),
      });
      return;
    }
    dispatch(setAssignCardContext('ASSIGN_CARD_OTHER_NO_EMAIL'));
    dispatch(setAssignCardNoEmailBirthday(null));
    dispatch(appLinkRequest(revurozavaScenes.getAssignCardOtherNoEmail()));
  };
  return (
    <AssignSheet height={height}>
      <StepPage
        navTitleId="AssignCardOtherGateNavTitle"
        titleId="AssignCardOtherGateTitle"
        bodyId="AssignCardOtherGateBody"
      >
        <Group>
          <Button titleId="AssignCardOtherGateButtonYes" onPress={chooseEmail} />
          <Button theme="dark" titleId="AssignCardOtherGateButtonNo" onPress={chooseNoEmail} />
        </Group>
      </StepPage>
    </AssignSheet>
  );
}
