import { useCallback, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { images } from '@/ui/images/images';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { colors } from '@/ui/theme/colors';

/** Height of the text over the video, in points. */
export function useTopHeight() {
  const [height, setHeight] = useState(0);
  const onHeight = useCallback((measured: number) => setHeight(Math.ceil(measured)), []);
  return { height, onHeight };
}

type Props = {
  title: string;
  /** Also called before the first frame, so that the sheet below does not jump. */
  onHeight: (height: number) => void;
  children?: ReactNode;
};

/** Logo and title over the background video. */
export function ZulTop({ title, onHeight, children }: Props) {
  const { top } = useSafeAreaInsets();
  const column = useRef<View>(null);
  useLayoutEffect(() => {
    if (column.current) onHeight(column.current.getBoundingClientRect().height);
  }, [onHeight]);
  return (
    <View style={{ paddingTop: top }}>
      <View
        ref={column}
        onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
        style={styles.column}
      >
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
