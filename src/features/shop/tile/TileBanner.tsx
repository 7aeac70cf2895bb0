import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

/** A green banner on the upper edge of a tile. It grows with a long text. */
export function TileBanner({ text }: { text: string }) {
  const [height, setHeight] = useState(MIN_HEIGHT);
  return (
    <View style={styles.flag} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <View style={[styles.shape, { borderBottomWidth: height }]} />
      <TextView caps center noPadding numberOfLines={2} text={text} colorId="white" font={font} />
    </View>
  );
}

const MIN_HEIGHT = 30;
const SLOPE = 12;

const font = condensed(17, 20);

const styles = StyleSheet.create({
  flag: {
    minWidth: 163,
    maxWidth: 270,
    minHeight: MIN_HEIGHT,
    justifyContent: 'center',
    paddingVertical: 5,
    paddingHorizontal: SLOPE + 2,
  },
  /** Wide borders meet at an angle, which makes the slanted sides. */
  shape: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomColor: colors.identity.rideDiamondGreen,
    borderLeftWidth: SLOPE,
    borderRightWidth: SLOPE,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});
