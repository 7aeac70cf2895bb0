import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

/** The basket icon with the number of products. */
export const BasketSign = ({ count }: { count: number }) => (
  <View>
    <Img gold imageConfig={images.basket} width={26} />
    <View style={styles.badge}>
      <Img gold imageConfig={images.diamond2} style={styles.diamond} />
      <TextView center noPadding text={String(count)} colorId="white" font={font} />
    </View>
  </View>
);

const font = condensed(13, 16);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -10,
    right: -8,
    width: 20,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  diamond: { position: 'absolute', width: 20, height: 26 },
});
