import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { KindType } from '@/features/member/profile/profileTypes';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';

import type { MembershipUpgradeOption } from './assembleUpgradeOptions';
import { bandOf } from './SplashBand';
import { addToUpgradeKVRBasketAction } from './upgradeActions';
import { UpgradeOptionCard } from './UpgradeOptionCard';
import { UpgradeSelectPage } from './UpgradeSelectPage';

/** Upgrades to cards that renew automatically. One can be of the same kind as the present card. */
export function UpgradeSelectKVRCard({
  route,
}: SceneProps<'MEMBERSHIP_UPGRADE_KVR_CARD_SELECT_SCENE'>) {
  const { pass: card } = route.params;
  const { kindType } = card.pass;
  const dispatch = useAppDispatch();

  const renderOption = (option: MembershipUpgradeOption) => {
    const { productId, upgradeKindType } = option;
    const isSameKind = upgradeKindType === kindType;
    const hasOwnBand = isSameKind && upgradeKindType !== KindType.GoldCard;
    const choose = () =>
      dispatch(
        addToUpgradeKVRBasketAction(
          card.visualId,
          productId,
          isSameKind,
          kindType,
          upgradeKindType,
        ),
      );
    return (
      <UpgradeOptionCard
        key={option.id}
        option={option}
        subtitleId="UpgradeWtihSubscription"
        priceLabelId={isSameKind ? 'UpgradePricePerYear' : 'UpgradePriceFirstYear'}
        band={hasOwnBand ? bandOf(upgradeKindType) : undefined}
        hasNormalPrice={!isSameKind}
      >
        <Button titleId="UpgradeCardChooseButton" style={styles.button} onPress={choose} />
      </UpgradeOptionCard>
    );
  };
  return <UpgradeSelectPage kvr card={card} titleId="KVRYourCardTop" renderOption={renderOption} />;
}

const styles = StyleSheet.create({ button: { minWidth: 200 } });
