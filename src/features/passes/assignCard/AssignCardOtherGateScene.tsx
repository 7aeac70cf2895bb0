import { getDeviceHeight } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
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
  const chooseEmail = () => {
    dispatch(setAssignCardContext('ASSIGN_CARD_OTHER_EMAIL'));
    dispatch(appLinkRequest(revurozavaScenes.getAssignCardOtherEmail()));
  };
  const chooseNoEmail = () => {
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
