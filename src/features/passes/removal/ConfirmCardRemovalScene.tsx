import { useNavigation } from '@react-navigation/native';

import { useAppDispatch } from '@/core/store/hooks';
import { removePassRequest } from '@/features/passes/addPass/addPassActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { useSubmit } from '@/ui/forms/useSubmit';
import { HeroicCondensed } from '@/ui/theme/fonts';

import { RemovalFrame } from './RemovalFrame';

/** Asks for confirmation before a card is removed. */
export function ConfirmCardRemovalScene({ route }: SceneProps<'CARD_REMOVAL_CONFIRM_SCENE'>) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const remove = useSubmit(() => dispatch(removePassRequest(route.params.visualId)));
  return (
    <RemovalFrame titleId="ConfirmCardRemovalTitle" button="FJERN KORT FRA APP" onPress={remove}>
      <ButtonShy
        caps
        theme="grey"
        size="button"
        fontFamily={HeroicCondensed.Bold}
        titleId="AddPassAcceptButtonDecline"
        onPress={navigation.goBack}
      />
    </RemovalFrame>
  );
}
