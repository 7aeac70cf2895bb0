import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { splashBackground } from '@/ui/theme/splashBackground';

type Props = { url?: string; style?: StyleProp<ViewStyle> };

/** Fills its frame from the start: the evening over the garden, and then the picture fades in. */
export const Picture = ({ url, style }: Props) => (
  <View style={[styles.frame, style]}>
    <ImgNetwork url={url} transition={200} />
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: splashBackground },
});
