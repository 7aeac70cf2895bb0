import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { setBigBasket } from '@/core/config/settingsSlice';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { displayPrice } from '@/features/park/products/displayPrice';
import { QuantityStepper } from '@/features/shop/product/QuantityStepper';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

import { useSeasonCardCount } from './useSeasonCardCount';

type Props = { product: MembershipProduct | undefined; price: number; categoryId?: string };

/** A button that adds the season card to the basket. After that, the stepper for the quantity. */
export function SeasonCardBuy({ product, price, categoryId }: Props) {
  const getText = useGetText();
  const { count, most, setCount } = useSeasonCardCount(product, categoryId);
  useBasketSize(count);
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <Img aria-hidden imageConfig={images.balloonLoader} width={32} />
      </View>
      {count > 0 ? (
        <QuantityStepper
          canLower
          count={count}
          name={product?.title}
          canRaise={count < most}
          onChange={setCount}
        />
      ) : (
        <Button
          titleId="ShopProductBuy"
          aria-label={`${getText('ShopProductBuy')} ${product?.title}`}
          disabled={most === 0}
          style={styles.buy}
          onPress={() => setCount(1)}
        />
      )}
      <View style={styles.side}>
        <TextView
          caps
          right
          noPadding
          adjustsFontSizeToFit
          numberOfLines={1}
          text={displayPrice(getText, price)}
          colorId="shopGrey"
          font={priceFont}
        />
      </View>
    </View>
  );
}

/** Shows the large form of the floating basket when the quantity changes. */
function useBasketSize(count: number) {
  const dispatch = useAppDispatch();
  const lastCount = useRef(count);
  useEffect(() => {
    if (count > 0 && count !== lastCount.current) dispatch(setBigBasket(true));
    lastCount.current = count;
  }, [dispatch, count]);
  useEffect(() => () => void dispatch(setBigBasket(false)), [dispatch]);
}

const priceFont = condensed(22, 26);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 64,
    marginHorizontal: 26,
  },
  side: { flex: 1 },
  buy: { minWidth: 110 },
});
