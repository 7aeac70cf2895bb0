import { useCallback, useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { images } from '@/ui/images/images';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { colors } from '@/ui/theme/colors';

/** Height of the text over the video, in points. Starts with an estimate until it is measured. */
export function useTopHeight() {
  const [height, setHeight] = useState(410);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setHeight(Math.ceil(nativeEvent.layout.height)),
    [],
  );
  return { height, onLayout };
}

type Props = {
  title: string;
  onLayout: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
};

/** Logo and title over the background video. */
export function ZulTop({ title, onLayout, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ paddingTop: top }}>
      <View onLayout={onLayout} style={styles.column}>
        <HeadingDecor
          large
          title={title}
          topIcon={images.zulLogoDecor}
          topIconSize={smallDevice ? 84 : 132}
          topIconTint={colors.identity.white}
          color={colors.identity.white}
        />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    gap: smallDevice ? 10 : 16,
    paddingTop: smallDevice ? 10 : 20,
    paddingBottom: 30,
    paddingHorizontal: 30,
  },
});
