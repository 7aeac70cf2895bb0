import { useNavigation } from '@react-navigation/native';

import { getTextWithPlaceholder } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { removePassRequest } from '@/features/passes/addPass/addPassActions';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { useSubmit } from '@/ui/forms/useSubmit';
import { HeroicCondensed } from '@/ui/theme/fonts';

import { RemovalFrame } from './RemovalFrame';

/** Asks for confirmation before a card is removed. */
export function ConfirmCardRemovalScene({ route }: SceneProps<'CARD_REMOVAL_CONFIRM_SCENE'>) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const navigation = useNavigation();
  const { visualId } = route.params;
  const card = useAppSelector(veloraCardByIdSelector(visualId));
  const number = getTextWithPlaceholder(getText, 'CardRemovalNumber', 'number', visualId);
  const isPaid = card?.pass.details?.canUnsubscribe;
  const remove = useSubmit(() => dispatch(removePassRequest(visualId)));
  return (
    <RemovalFrame
      titleId="ConfirmCardRemovalTitle"
      text={isPaid ? `${getText('CardRemovalPaymentsGoOn')}\n\n${number}` : number}
      button="FJERN KORT FRA APP"
      onPress={remove}
    >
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
