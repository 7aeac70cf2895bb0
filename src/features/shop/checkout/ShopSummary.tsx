import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { toMediumDate } from '@/core/language/dateTexts';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { displayPrice } from '@/features/park/products/displayPrice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { findProductPrice } from '@/features/park/products/shopPrices';
import { resetMembershipBasket } from '@/features/seasonCards/basket/membershipBasketSlice';
import { basketLines, type BasketLine } from '@/features/shop/basket/basketLines';
import { basketSelectors, resetBasket } from '@/features/shop/basket/basketSlice';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { FontPresets } from '@/ui/theme/fonts';

import { TermsAndConditions } from './TermsAndConditions';

function SummaryRow({ productId, quantity, title, date }: BasketLine) {
  const basePrices = useAppSelector(productsSelector.basePrices);
  const buyerPrices = useAppSelector(productsSelector.overriddenPrices);
  const unitPrice = findProductPrice(productId, basePrices, buyerPrices) ?? 0;
  const getText = useGetText();
  const day = toMediumDate(date);
  return (
    <View style={styles.row}>
      <Img aria-hidden imageConfig={images.newTicket} width={44} />
      <View style={styles.texts}>
        <TextPlain size="large" text={`${quantity} x ${title}`} />
        {day !== '' && (
          <TextPlain text={getText('BasketEntryOnDate').replace('{placeholder.date}', () => day)} />
        )}
      </View>
      <TextView
        noPadding
        text={displayPrice(getText, unitPrice * quantity)}
        colorId="gold"
        font={FontPresets.fontPrice}
      />
    </View>
  );
}

/** The summary of a purchase outside the shop, such as a ride photo. */
export function ShopSummary() {
  const getText = useGetText();
  const lines = useAppSelector(basketLines);
  const { totalTax } = useAppSelector(basketSelectors.basket);
  useOneTimeBasket();
  return (
    <>
      <PageTitle titleId="PurchaseSummarySceneNavTitle" style={styles.title} />
      {lines.map((line) => (
        <SummaryRow key={line.orderLineId} {...line} />
      ))}
      <View style={[styles.row, styles.tax]}>
        <TextPlain size="medium" textId="BasketOverviewTaxesLabel" />
        <TextPlain size="medium" text={displayPrice(getText, totalTax)} />
      </View>
      <TermsAndConditions />
    </>
  );
}

/** Empties the basket when the summary closes, because it was made only for this purchase. */
function useOneTimeBasket() {
  const dispatch = useAppDispatch();
  const isOneTime = useRef(Boolean(useAppSelector(productsSelector.ridePhotoProduct)));
  useEffect(
    () => () => {
      if (!isOneTime.current) return;
      dispatch(resetBasket());
      dispatch(resetMembershipBasket());
    },
    [dispatch],
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 30 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 61,
    marginTop: -1,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.context.brdLight,
  },
  texts: { flex: 1 },
  tax: { justifyContent: 'space-between' },
});
