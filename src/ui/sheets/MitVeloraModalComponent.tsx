import { memo, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { HeaderRoundCloseButton } from '@/ui/headers/screenOptions';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { colors } from '@/ui/theme/colors';

import { SheetLayer } from './SheetLayer';
import { CLOSE_ROW_HEIGHT, PEEK, useSheetPlace } from './useSheetPlace';
import { riseWith } from './useVeil';

export type MitVeloraModalProps = {
  children?: ReactNode;
  /** Fills the height below the status bar. */
  fullScreen?: boolean;
  /** The height of the content, at the bottom of the screen. */
  height?: number;
  /** Makes the sheet as high as its content. */
  dynamicHeight?: boolean;
  showCloseButton?: boolean;
  /** Said together with the title when the sheet opens. */
  message?: string;
  /** The screen that the close button opens; without it, the button goes back. */
  navigateTo?: SceneKey;
};

type Props = MitVeloraModalProps & { veil: Animated.Value; isClosing?: boolean };

/**
 * A sheet above the current screen. Screens use `MitVeloraModal`, other overlays
 * `MitVeloraModalStatic`.
 */
export const MitVeloraModalComponent = memo(function MitVeloraModalComponent({
  children,
  fullScreen = false,
  height = 0,
  dynamicHeight = false,
  showCloseButton = true,
  message,
  navigateTo,
  veil,
  isClosing,
}: Props) {
  const { top } = useSafeAreaInsets();
  const { lift, sink, onLayout } = useSheetPlace(fullScreen, height);
  const frameStyle = [
    styles.frame,
    (dynamicHeight || height > 0) && styles.atBottom,
    !dynamicHeight && height > 0 && { height: height + CLOSE_ROW_HEIGHT },
  ];
  const moved = [{ translateY: Animated.subtract(sink, lift) }];
  const row = lift.interpolate({ inputRange: [0, PEEK], outputRange: [1, 0] });
  const shade = lift.interpolate({ inputRange: [0, PEEK - 1, PEEK], outputRange: [0, 0, 1] });
  return (
    <SheetLayer veil={veil} isClosing={isClosing} message={message}>
      <View style={{ height: top }} />
      <Animated.View style={[styles.rise, riseWith(veil)]}>
        <Animated.View style={[frameStyle, { transform: moved }]} onLayout={onLayout}>
          {showCloseButton && (
            <Animated.View style={[styles.closeRow, { opacity: row }]}>
              <HeaderRoundCloseButton navigateTo={navigateTo} />
            </Animated.View>
          )}
          <View style={[styles.content, !dynamicHeight && styles.fill]}>
            <SceneBackground />
            {children}
            <Animated.View style={[styles.shade, { opacity: shade }]} />
          </View>
          <View style={styles.skirt} />
        </Animated.View>
      </Animated.View>
    </SheetLayer>
  );
});

const RADIUS = 30;

const styles = StyleSheet.create({
  rise: { flex: 1, pointerEvents: 'box-none' },
  frame: { flex: 1, pointerEvents: 'box-none' },
  atBottom: { flex: 0, position: 'absolute', bottom: 0, left: 0, right: 0 },
  closeRow: { height: CLOSE_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  content: {
    overflow: 'hidden',
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
  },
  fill: { flex: 1 },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.context.veil,
    pointerEvents: 'none',
  },
  /** Fills the gap below the sheet while it slides up. */
  skirt: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    height: '100%',
    backgroundColor: colors.identity.ivoryLight,
  },
});
