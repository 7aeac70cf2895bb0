import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { colors } from '@/ui/theme/colors';
import { splashBackground } from '@/ui/theme/splashBackground';

type Props = { url?: string; style?: StyleProp<ViewStyle> };

/** Fills its frame: dark while the picture loads, light when there is no picture. */
export function Picture({ url, style }: Props) {
  const [failedUrl, setFailedUrl] = useState<string>();
  const isMissing = !url || url === failedUrl;
  return (
    <View style={[styles.frame, isMissing && styles.empty, style]}>
      <ImgNetwork url={url} transition={200} onError={() => setFailedUrl(url)} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: splashBackground },
  empty: { backgroundColor: colors.identity.ivory },
});
