import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLocalizedPerItem } from '@/core/language/languageService';
import { useGetText } from '@/core/language/useGetText';
import { displayPrice } from '@/features/park/products/displayPrice';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia, HeroicCondensed } from '@/ui/theme/fonts';

type Props = {
  image?: string;
  quantity: number;
  title?: string;
  label?: string;
  /** Null if the park's lists do not contain the product. */
  unitPrice: number | null;
  /** The price is subtracted. */
  isDiscount?: boolean;
  /** The buttons that change the quantity. They are shown in place of it. */
  children?: ReactNode;
};

/** One row of the basket with product, quantity and price. */
export function BasketRow({
  image,
  quantity,
  title,
  label,
  unitPrice,
  isDiscount,
  children,
}: Props) {
  const getText = useGetText();
  const sign = isDiscount ? '-' : '';
  const name = title || getText('BasketUnknownProduct');
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        <ImgNetwork url={image} />
      </View>
      <View style={styles.middle}>
        <TextView
          caps
          noPadding
          text={children ? name : `${quantity} x ${name}`}
          colorId="shopGrey"
          font={titleFont}
        />
        {Boolean(label) && <TextView noPadding text={label} colorId="gold" font={labelFont} />}
        {children && <View style={styles.buttons}>{children}</View>}
      </View>
      {unitPrice !== null && (
        <View>
          <TextView
            right
            noPadding
            text={sign + displayPrice(getText, unitPrice * quantity)}
            colorId="shopGrey"
            font={titleFont}
          />
          <TextView
            right
            noPadding
            text={getLocalizedPerItem() + sign + displayPrice(getText, unitPrice)}
            colorId="greyExtraLight"
            font={unitFont}
          />
        </View>
      )}
    </View>
  );
}

const titleFont = condensed(19, 23);
const labelFont = { ...Georgia.italic, fontSize: 14, lineHeight: 18 };
const unitFont = { ...HeroicCondensed.Regular, fontSize: 13, lineHeight: 16 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 78, paddingVertical: 8 },
  picture: {
    width: 56,
    height: 56,
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: colors.identity.sandyBrown,
  },
  middle: { flex: 1, gap: 2 },
  buttons: { alignItems: 'flex-start', marginTop: 6 },
});
