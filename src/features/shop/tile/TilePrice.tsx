import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { TextView } from '@/ui/text/TextView';
import { condensed, Georgia } from '@/ui/theme/fonts';

type Props = { label: string; price?: string; before?: string };

/** One of the two prices on a tile. `before` is the old price. */
export function TilePrice({ label, price, before }: Props) {
  const getText = useGetText();
  return (
    <View style={styles.column}>
      <TextView center noPadding text={label} colorId="gold" font={labelFont} />
      <TextView caps center noPadding text={price} colorId="shopGrey" font={priceFont} />
      {before && (
        <TextView
          caps
          center
          noPadding
          aria-label={getText('NormalPrice').replace('{price}', () => before)}
          text={before}
          colorId="greyExtraLight"
          font={beforeFont}
          style={styles.struck}
        />
      )}
    </View>
  );
}

const labelFont = { ...Georgia.italic, fontSize: 14, lineHeight: 17 };
const priceFont = condensed(28, 33);
const beforeFont = condensed(17, 20);

const styles = StyleSheet.create({
  column: { alignItems: 'center', minWidth: 80 },
  struck: { textDecorationLine: 'line-through' },
});
