import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { displayPrice } from '@/features/park/products/displayPrice';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed, Georgia } from '@/ui/theme/fonts';

import { ShopProductBuy, type ShopProductBuyProps } from './ShopProductBuy';

type Props = ShopProductBuyProps & { label?: string; price?: number };

/** A row of a product page with label, buy button and price. */
export function ShopProductOption({ label, price, ...product }: Props) {
  const getText = useGetText();
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        {label ? (
          <TextView
            noPadding
            adjustsFontSizeToFit
            numberOfLines={2}
            text={label}
            colorId="gold"
            font={labelFont}
          />
        ) : (
          <Img aria-hidden imageConfig={images.balloonLoader} width={32} />
        )}
      </View>
      <ShopProductBuy {...product} />
      <View style={styles.side}>
        <TextView
          caps
          right
          noPadding
          numberOfLines={1}
          adjustsFontSizeToFit
          text={displayPrice(getText, price)}
          colorId="shopGrey"
          font={priceFont}
        />
      </View>
    </View>
  );
}

const labelFont = { ...Georgia.italic, fontSize: 18, lineHeight: 22 };
const priceFont = condensed(22, 26);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 64,
    marginHorizontal: 33,
  },
  side: { flex: 1 },
});
