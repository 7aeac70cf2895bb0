import { StyleSheet, View } from 'react-native';

import { TextView } from '@/ui/text/TextView';
import { condensed, Georgia } from '@/ui/theme/fonts';

import { NormalPrice } from './NormalPrice';

type Props = { label: string; price?: string; before?: string };

/** One of the two prices on a tile. `before` is the old price. */
export const TilePrice = ({ label, price, before }: Props) => (
  <View style={styles.column}>
    <TextView center noPadding text={label} colorId="gold" font={labelFont} />
    <TextView caps center noPadding text={price} colorId="shopGrey" font={priceFont} />
    {before && <NormalPrice caps price={before} font={beforeFont} />}
  </View>
);

const labelFont = { ...Georgia.italic, fontSize: 14, lineHeight: 17 };
const priceFont = condensed(28, 33);
const beforeFont = condensed(17, 20);

const styles = StyleSheet.create({ column: { alignItems: 'center', minWidth: 80 } });
