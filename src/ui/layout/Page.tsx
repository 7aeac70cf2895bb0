import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { keyboard } from '@/platform/keyboard';
import { BELOW_FOCUSED_FIELD } from '@/ui/theme/metrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { OverflowScrollView } from './OverflowScrollView';
import { usePageRoom, type PageHeader } from './pageRoom';
import { SceneBackground, type SceneBackgroundProps } from './SceneBackground';
import { StickyFooterNoMargins } from './StickyFooterNoMargins';

type PageProps = {
  header?: PageHeader;
  /**
   * `whenTall` scrolls only content that is taller than the screen; `form` keeps the focused field
   * above the keyboard; `never` is for screens with a list that scrolls itself.
   */
  scrolling?: 'whenTall' | 'form' | 'never';
  background?: SceneBackgroundProps;
  /** Stays at the bottom while the content scrolls, such as the button to the next step. */
  foot?: ReactNode;
  /**
   * Style of the content. `paddingHorizontal` replaces the side margins of 33 points, also of the
   * foot.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * The frame of a screen: its background, scrolling, side margins, space for all bars, and a status
 * bar that can be read on it.
 */
export function Page({
  header = 'none',
  scrolling = 'whenTall',
  background,
  foot,
  style,
  children,
}: PageProps) {
  const { paddingTop, paddingBottom } = usePageRoom(header);
  useStatusBar(background?.theme === 'dark' ? 'light-content' : undefined);
  const { paddingHorizontal = styles.content.paddingHorizontal } = StyleSheet.flatten(style) ?? {};
  const content = [
    styles.content,
    { paddingTop, paddingBottom: foot ? FOOT_GAP : paddingBottom },
    style,
  ];
  return (
    <View style={styles.fill}>
      <SceneBackground {...background} />
      {scrolling === 'never' && <View style={[styles.fill, content]}>{children}</View>}
      {scrolling === 'form' && (
        <keyboard.ScrollView bottomOffset={BELOW_FOCUSED_FIELD} contentContainerStyle={content}>
          {children}
        </keyboard.ScrollView>
      )}
      {scrolling === 'whenTall' && (
        <OverflowScrollView style={styles.fill} contentContainerStyle={content}>
          {children}
        </OverflowScrollView>
      )}
      {foot && (
        <StickyFooterNoMargins style={[styles.foot, { paddingHorizontal, paddingBottom }]}>
          {foot}
        </StickyFooterNoMargins>
      )}
    </View>
  );
}

const FOOT_GAP = 20;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 33 },
  foot: { paddingTop: FOOT_GAP, backgroundColor: 'transparent' },
});
