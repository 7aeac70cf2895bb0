import { View } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { Button } from '@/ui/buttons/Button';
import { Group } from '@/ui/layout/Group';

import { assignCardSelectors, setAssignCardContext } from './assignCardSlice';
import { StepPage } from './StepPage';
import { useLeaveStep } from './useLeaveStep';

/** Asks whether the card is for the member or for another person. */
export function AssignCardGateScene() {
  const dispatch = useAppDispatch();
  const leave = useLeaveStep();
  const contact = useAppSelector(mitVeloraSelector.primaryContact);
  const { recommendedAction } = useAppSelector(assignCardSelectors.passConfig);
  if (!recommendedAction) return <View />;

  const chooseMe = () => {
    if (!contact?.email || !contact.firstName) {
      void showAlert({
        title: 'AssignCardSelfProfileErrorTitle',
        text: 'AssignCardSelfProfileBody',
        onOk: () => dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene())),
      });
      return;
    }
    dispatch(setAssignCardContext('ASSIGN_CARD_SELF'));
    leave();
    dispatch(appLinkRequest(revurozavaScenes.getAssignCardToSelfScene()));
  };
  const chooseOther = () => dispatch(appLinkRequest(revurozavaScenes.getAssignCardOtherGate()));
  return (
    <StepPage
      hasHeader
      navTitleId="AssignCardGateNavTitle"
      titleId="AssignCardGateTitle"
      bodyId="AssignCardGateBody"
    >
      <Group>
        <Button titleId="AssignCardGateButtonMe" onPress={chooseMe} />
        <Button theme="dark" titleId="AssignCardGateButtonOther" onPress={chooseOther} />
      </Group>
    </StepPage>
  );
}
