import { StyleSheet, View } from 'react-native';

import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

/** A green banner on the upper edge of a tile. */
export const TileBanner = ({ text }: { text: string }) => (
  <View style={styles.flag}>
    <View style={styles.shape} />
    <TextView
      caps
      center
      noPadding
      adjustsFontSizeToFit
      numberOfLines={1}
      text={text}
      colorId="white"
      font={font}
      style={styles.text}
    />
  </View>
);

const WIDTH = 163;
const HEIGHT = 30;
const SLOPE = 12;

const font = condensed(17, 20);

const styles = StyleSheet.create({
  flag: { width: WIDTH, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  /** Wide borders meet at an angle, which makes the slanted sides. */
  shape: {
    position: 'absolute',
    width: WIDTH,
    borderBottomWidth: HEIGHT,
    borderBottomColor: colors.identity.rideDiamondGreen,
    borderLeftWidth: SLOPE,
    borderRightWidth: SLOPE,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  text: { maxWidth: WIDTH - 2 * SLOPE - 4 },
});
