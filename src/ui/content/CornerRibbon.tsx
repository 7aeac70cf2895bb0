import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

/** A band across the upper right corner of a card or ticket. */
export const CornerRibbon = ({ text }: { text: string }) => (
  <View style={styles.corner}>
    <View style={styles.band}>
      <Img
        aria-hidden
        imageConfig={images.upgradeSplash}
        resizeMode="stretch"
        style={styles.fill}
      />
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
  </View>
);

const CORNER = 104;
const BAND = 148;
const HEIGHT = 22;

const font = condensed(14, 17);

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: CORNER,
    height: CORNER,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  band: {
    position: 'absolute',
    top: 29,
    right: -34,
    width: BAND,
    height: HEIGHT,
    justifyContent: 'center',
    transform: [{ rotate: '45deg' }],
  },
  fill: { ...StyleSheet.absoluteFill, width: BAND, height: HEIGHT },
  // Not padding: Android would shrink the text too little, and leave out its last word.
  text: { marginHorizontal: 26 },
});
