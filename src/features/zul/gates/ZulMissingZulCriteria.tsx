import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';

import { buttonTexts, type ZulAction, type ZulStatusForApp } from './zulAction';

type Props = { zulRecommededAction?: ZulAction; zulStatus: ZulStatusForApp };

/** Button that opens the screen for the next step to join the programme. */
export function ZulMissingZulCriteria({ zulRecommededAction: action, zulStatus }: Props) {
  const dispatch = useAppDispatch();
  const openNextStep = () =>
    dispatch(
      appLinkRequest(
        zulStatus === 'NeedsNewsletterPermission'
          ? mitVeloraScenes.getPermissionScene()
          : scenes.getMitVeloraScene('veloraCards'),
      ),
    );
  return (
    <Button
      titleId={(action && buttonTexts[action]) ?? 'AddSubscriptionToCard_ZulButton'}
      outerStyle={styles.button}
      onPress={openNextStep}
    />
  );
}

const styles = StyleSheet.create({
  button: { marginVertical: 30 },
});
