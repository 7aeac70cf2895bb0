import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { displayPrice } from '@/features/park/products/displayPrice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { AcceptTerms } from '@/features/shop/basket/AcceptTerms';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ButtonBasket } from '@/ui/buttons/ButtonBasket';
import { Page } from '@/ui/layout/Page';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { bandOf, SplashBand } from './SplashBand';
import { startKVRUpgradePayment, startUpgradePayment } from './upgradeActions';
import { upgradeBasketSelectors } from './upgradeBasketSlice';
import { UpgradePrice } from './UpgradePrice';

const color = colors.identity.shopGrey;

/** The chosen upgrade with its price and terms. */
export function UpgradeBasketScene({ route }: SceneProps<'PASS_UPGRADE_BASKET_SCENE'>) {
  const { kvr, upgradeSameTo365, fromCard, toCard } = route.params;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const [isAccepted, setIsAccepted] = useState(false);
  const basket = useAppSelector(upgradeBasketSelectors.basket);
  const entry = basket?.Entries?.[0];
  const option = useAppSelector(productsSelector.membershipUpgrades).findLast(
    ({ productId }) => productId === entry?.UpgradeProductId,
  );
  if (!basket) return null;
  const pay = kvr ? startKVRUpgradePayment : startUpgradePayment;
  return (
    <Page header="floating" style={styles.content}>
      <View style={styles.picture}>
        <ImgNetwork url={entry?.Picture} />
      </View>
      <PageTitle size="xl" title={entry?.ProductName} />
      {kvr && <TextPlain center textId="UpgradeWtihSubscription" color={color} />}
      <UpgradePrice
        labelId="UpgradePriceFirstYear"
        // The price that is charged. The catalogue may have another one by now.
        price={displayPrice(getText, basket.Price)}
        normalPrice={upgradeSameTo365 ? undefined : option?.normalPriceLabel}
      />
      <SplashBand
        text={option?.splashText}
        band={kvr ? bandOf(option?.upgradeKindType) : undefined}
      />
      {option?.legalSummary && (
        <TextPlain center text={option.legalSummary} color={color} textStyle={Georgia.italic} />
      )}
      <View style={styles.rule} />
      <AcceptTerms
        accepted={isAccepted}
        onChange={setIsAccepted}
        textId="RevurozavaSummaryTermsAndConditions"
      />
      <ButtonBasket
        theme={isAccepted ? 'green' : 'shopSelect'}
        size="buttonLarger"
        titleId={kvr ? 'UpgradeKVRCardConfirm' : 'UpgradeCardConfirm'}
        disabled={!isAccepted}
        style={!isAccepted && styles.locked}
        outerStyle={styles.pay}
        onPress={() => dispatch(pay(fromCard, toCard))}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingHorizontal: 26 },
  picture: { width: 250, height: 139, overflow: 'hidden', borderRadius: 14 },
  rule: {
    alignSelf: 'stretch',
    height: 1,
    marginVertical: 8,
    backgroundColor: colors.context.brdMedium,
  },
  pay: { alignSelf: 'stretch', marginTop: 12 },
  locked: { backgroundColor: colors.identity.greyUltraLight },
});
