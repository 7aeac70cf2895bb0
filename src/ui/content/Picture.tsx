import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { colors } from '@/ui/theme/colors';

type Props = { url?: string; style?: StyleProp<ViewStyle> };

/** Fills its frame, which is light until the picture is loaded. */
export const Picture = ({ url, style }: Props) => (
  <View style={[styles.frame, style]}>
    <ImgNetwork url={url} transition={200} />
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.identity.sandyBrown },
});
