import { useFocusEffect } from '@react-navigation/native';
import {
  useCallback,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import {
  Animated,
  StatusBar,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  type ScrollView,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getDeviceHeight, isAndroid } from '@/core/config/buildConfig';
import { nativeDriver } from '@/platform/nativeDriver';
import { scrollLayers } from '@/platform/scrollLayers';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { statusBarThemeDark } from '@/ui/theme/useStatusBar';

import { SceneBackground } from './SceneBackground';

export type AppScrollViewHandle = {
  /** Scrolls back to the top and resets everything that moves with the scrolling. */
  resetHeight: () => void;
};

type AppScrollViewProps = {
  /** Does not scroll: a picture, a gallery or a video. */
  backContent?: ReactNode;
  backContentHeight?: number;
  /** Does not scroll either, and fades while the sheet moves over it. */
  topContent?: ReactNode;
  /** The distance from the status bar to the top of the sheet, in points. */
  topContentHeight?: number;
  disabledOpacity?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  noDiamondOverlay?: boolean;
  /** Square corners, the shop's own background, and 40 points more space above. */
  shop?: boolean;
  /** Always shows dark text in the status bar. */
  darkStatusBar?: boolean;
  childrenBackgroundColor?: string;
  /** Shows a small handle at the top of the sheet. */
  showIndicator?: boolean;
  nestedScrollEnabled?: boolean;
  /** The content of the sheet. */
  children?: ReactNode;
  ref?: Ref<AppScrollViewHandle>;
};

const deviceHeight = getDeviceHeight();
const SHOP_SHIFT = 40;
/** The status bar changes colour this many points before the sheet reaches it. */
const BAR_EARLY = 25;

/**
 * The layout of pages with large pictures: a sheet scrolls up over them until it fills the screen.
 */
export function AppScrollView({
  backContent,
  backContentHeight = deviceHeight,
  topContent,
  topContentHeight = 0,
  disabledOpacity = false,
  refreshControl,
  noDiamondOverlay = false,
  shop = false,
  darkStatusBar = false,
  childrenBackgroundColor,
  showIndicator = false,
  nestedScrollEnabled = false,
  children,
  ref,
}: AppScrollViewProps) {
  const { top } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const [y] = useState(() => new Animated.Value(0));
  const start = topContentHeight + top;
  const sticksAt = shop ? -SHOP_SHIFT : 0;
  const setPassed = useStatusBarOnScroll(darkStatusBar);
  // On iPhones, buttons in the moved layers react only where they were drawn last. React Native draws
  // the layers again after a drag, but not after a scroll by code or by a tap on the clock.
  const [, redraw] = useReducer((times: number) => times + 1, 0);

  useImperativeHandle(ref, () => ({
    resetHeight: () => scroller.current?.scrollTo({ y: 0, animated: true }),
  }));

  const barLine = shop ? start : start - BAR_EARLY;
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
    useNativeDriver: nativeDriver,
    listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setPassed(nativeEvent.contentOffset.y > barLine),
  });

  const corners = shop ? undefined : styles.corners;
  return (
    <View style={styles.fill}>
      <SceneBackground />
      <Animated.ScrollView
        ref={scroller}
        style={styles.scroller}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        refreshControl={refreshControl}
        alwaysBounceVertical={Boolean(refreshControl)}
        nestedScrollEnabled={nestedScrollEnabled}
        onScroll={onScroll}
        onScrollToTop={redraw}
        onMomentumScrollEnd={redraw}
      >
        <Animated.View style={[styles.anchor, scrollLayers.fixed(y)]}>
          <View style={[styles.layer, { height: backContentHeight }]}>
            {backContent}
            {!noDiamondOverlay && (
              <View aria-hidden style={styles.diamonds}>
                <Img
                  imageConfig={images.shopDiamondOverlay}
                  resizeMode="stretch"
                  style={styles.fillPicture}
                />
              </View>
            )}
          </View>
          <Animated.View
            style={[styles.layer, !disabledOpacity && { opacity: fading(y, topContentHeight) }]}
          >
            {topContent}
          </Animated.View>
        </Animated.View>
        <Animated.View
          style={[
            styles.anchor,
            { marginTop: start },
            scrollLayers.sticky(y, start - sticksAt, sticksAt),
          ]}
        >
          <View style={[styles.layer, styles.sheet, corners]}>
            {childrenBackgroundColor ? (
              <View style={[styles.fill, { backgroundColor: childrenBackgroundColor }]} />
            ) : (
              <SceneBackground shop={shop} />
            )}
          </View>
        </Animated.View>
        {/* If the content turns in depth, iPhones hide the half that is behind the layer above. Inside a
        native view of its own, which "collapsable" would remove, all of it is visible. */}
        <View
          collapsable={false}
          style={isAndroid() && { minHeight: deviceHeight - start - TAB_NAVIGATION_HEIGHT }}
        >
          {showIndicator && <View style={styles.indicator} />}
          {children}
        </View>
      </Animated.ScrollView>
    </View>
  );
}

/** Fades to half in five steps, all within the first tenth of the top content. */
const fading = (y: Animated.Value, height: number) =>
  height > 0
    ? y.interpolate({
        inputRange: [0, height / 50, height / 40, height / 30, height / 20, height / 10],
        outputRange: [1, 0.9, 0.8, 0.7, 0.6, 0.5],
        extrapolate: 'clamp',
      })
    : 1;

/** Light text in the status bar over the pictures, dark text once the sheet is behind it. */
function useStatusBarOnScroll(darkStatusBar: boolean) {
  const passed = useRef(false);
  const setStyle = useCallback(() => {
    const isDark = darkStatusBar || passed.current;
    StatusBar.setBarStyle(isDark ? statusBarThemeDark : 'light-content');
  }, [darkStatusBar]);
  useFocusEffect(
    useCallback(() => {
      // The screen around this view may set its own style, which does not know the sheet.
      const timer = setTimeout(setStyle);
      return () => clearTimeout(timer);
    }, [setStyle]),
  );
  return useCallback(
    (next: boolean) => {
      if (darkStatusBar || next === passed.current) return;
      passed.current = next;
      setStyle();
    },
    [darkStatusBar, setStyle],
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  diamonds: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: '80%',
    height: 500,
    pointerEvents: 'none',
  },
  fillPicture: { width: '100%', height: '100%' },
  scroller: { height: deviceHeight },
  content: { paddingBottom: TAB_NAVIGATION_HEIGHT / 3, ...scrollLayers.clip },
  /** Takes no height in the list, but belongs to its content, so that it can be touched. */
  anchor: { height: 0 },
  layer: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: deviceHeight,
    pointerEvents: 'box-none',
  },
  sheet: { overflow: 'hidden' },
  corners: { borderTopLeftRadius: 40, borderTopRightRadius: 40 },
  indicator: {
    position: 'absolute',
    top: 10,
    alignSelf: 'center',
    width: 30,
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.identity.black,
    opacity: 0.3,
  },
});
