import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { splashBackground } from '@/ui/theme/splashBackground';

type Props = { url?: string; style?: StyleProp<ViewStyle> };

/** Dark until the picture fades in; without an address the frame stays empty. */
export const Picture = ({ url, style }: Props) => (
  <View style={[styles.frame, Boolean(url) && styles.awaiting, style]}>
    <ImgNetwork url={url} transition={200} />
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  awaiting: { backgroundColor: splashBackground },
});
