import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';

import { addToUpgradeBasketAction } from './upgradeActions';
import { UpgradeOptionCard } from './UpgradeOptionCard';
import { UpgradeSelectPage } from './UpgradeSelectPage';

/** The possible upgrades of a card, with a special price for the first year. */
export function UpgradeSelectCard({ route }: SceneProps<'MEMBERSHIP_UPGRADE_CARD_SELECT_SCENE'>) {
  const { pass: card } = route.params;
  const dispatch = useAppDispatch();
  return (
    <UpgradeSelectPage
      card={card}
      kvr={false}
      titleId="365YourCardTop"
      renderOption={(option) => (
        <ButtonWrapper
          key={option.id}
          aria-label={`${option.productName}, ${option.priceLabel}`}
          onPress={() =>
            dispatch(
              addToUpgradeBasketAction(
                card.visualId,
                option.productId,
                card.kind,
                option.upgradeKindType,
              ),
            )
          }
        >
          <UpgradeOptionCard option={option} priceLabelId="UpgradePriceFirstYear" />
        </ButtonWrapper>
      )}
    />
  );
}
