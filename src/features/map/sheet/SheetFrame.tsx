import {
  useBottomSheet,
  useBottomSheetInternal,
  type BottomSheetBackgroundProps,
} from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useGetText } from '@/core/language/useGetText';
import { moveSheetByKey } from '@/platform/keyControls';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/**
 * The sheet library marks the whole sheet as one control named "Bottom Sheet", so that screen
 * readers on iPhones cannot reach anything inside it. These props make it a plain view.
 */
export const noControl = {
  accessible: false,
  accessibilityRole: null,
  accessibilityLabel: null,
} as const;

/** The light background of the sheet; its corners are square when the sheet fills the screen. */
export function CustomBackground({ style, animatedIndex }: BottomSheetBackgroundProps) {
  const corners = useAnimatedStyle(() => {
    const radius = interpolate(animatedIndex.get(), [1.6, 2], [50, 0], 'clamp');
    return { borderTopLeftRadius: radius, borderTopRightRadius: radius };
  });
  return (
    <Animated.View aria-hidden style={[style, styles.paper, corners]}>
      <Img imageConfig={images.newBgTileLight} style={styles.picture} resizeMode="cover" />
    </Animated.View>
  );
}

/**
 * The handle to drag the sheet by; it fades out near the top. Screen readers cannot drag: for them it is
 * a button that opens the whole sheet, or lowers it again.
 */
export function Indicator({ animatedIndex }: Pick<BottomSheetBackgroundProps, 'animatedIndex'>) {
  const getText = useGetText();
  const { expand, snapToIndex } = useBottomSheet();
  const { animatedDetentsState } = useBottomSheetInternal();
  const [isOpen, setOpen] = useState(false);
  useAnimatedReaction(
    () => Math.round(animatedIndex.get()) + 1 === animatedDetentsState.get().detents?.length,
    (now, before) => {
      if (now !== before) scheduleOnRN(setOpen, now);
    },
  );
  const style = useAnimatedStyle(() => {
    const height = interpolate(animatedIndex.get(), [1.6, 1.8], [5, 0], 'clamp');
    return { height, opacity: height / 5 };
  });
  return (
    <View
      {...moveSheetByKey(getText(isOpen ? 'SHEET_SHOW_LESS' : 'SHEET_SHOW_MORE'), () =>
        isOpen ? snapToIndex(0) : expand(),
      )}
      style={styles.handle}
    >
      <Animated.View style={[styles.bar, style]} />
    </View>
  );
}

const styles = StyleSheet.create({
  paper: { overflow: 'hidden', backgroundColor: colors.identity.white, pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
  handle: { height: 20, alignItems: 'center', justifyContent: 'flex-end' },
  bar: {
    width: DISPLAY_WIDTH / 5,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colors.identity.goldExtraLight,
    backgroundColor: colors.identity.white,
  },
});
