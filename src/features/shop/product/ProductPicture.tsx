import { StyleSheet, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/** The picture at the top of a product page. Its lower edge is curved. */
export const ProductPicture = ({ url }: { url?: string }) => (
  <View style={styles.picture}>
    <ImgNetwork url={url} transition={200} />
    <View aria-hidden style={styles.hill}>
      <Img imageConfig={images.shopBackground} width={DISPLAY_WIDTH} />
    </View>
  </View>
);

const height = getDeviceHeight();

const styles = StyleSheet.create({
  /** Keeps the buttons visible above the floating basket. */
  picture: {
    height: Math.min(260, height * (height > 700 ? 0.24 : 0.2)),
    backgroundColor: colors.identity.sandyBrown,
  },
  hill: {
    position: 'absolute',
    bottom: 0,
    height: 28,
    width: '100%',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
