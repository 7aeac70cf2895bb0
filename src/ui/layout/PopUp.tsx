import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { useDialogName } from '@/platform/dialogName';
import { closeByEscape, useDialogFocus } from '@/platform/keyboardAccess';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { fadeWith } from '@/ui/sheets/useVeil';
import { colors } from '@/ui/theme/colors';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { OverflowScrollView } from './OverflowScrollView';
import { SceneBackground } from './SceneBackground';

type PopUpProps = {
  /** Shows a cross that calls this. */
  onClose?: () => void;
  /** The opacity of the dark veil over the screen below. */
  veil?: Animated.Value | number;
  /** Ignores touches. */
  isClosing?: boolean;
  /** Style of the card, which otherwise nearly fills the screen. */
  style?: StyleProp<ViewStyle>;
  /** Spread over the height of the card. */
  children: ReactNode;
};

/**
 * A card above the current screen, for a question or a piece of news. Its stack presents the screen
 * as `popUp` or `fadingPopUp`.
 */
export function PopUp({ onClose, veil = 0.7, isClosing, style, children }: PopUpProps) {
  const { top, bottom } = useSafeAreaInsets();
  const getText = useGetText();
  useStatusBar('light-content');
  const dialog = useDialogFocus();
  useDialogName(dialog);
  const margins = { paddingTop: top + MARGIN, paddingBottom: bottom + MARGIN };
  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal
      tabIndex={-1}
      // Otherwise Android creates this view only when the card closes, and moves everything into it.
      collapsable={false}
      style={[styles.screen, margins, isClosing && styles.closing]}
    >
      <Animated.View style={[styles.veil, { opacity: veil }]} />
      <Animated.View style={[styles.card, style, typeof veil === 'object' && fadeWith(veil)]}>
        <SceneBackground />
        <OverflowScrollView contentContainerStyle={styles.content}>{children}</OverflowScrollView>
        {onClose && (
          <ButtonWrapper
            {...closeByEscape}
            aria-label={getText('MODAL_CLOSE_BUTTON')}
            onPress={onClose}
            style={styles.close}
          >
            <Img gold imageConfig={images.cross} />
          </ButtonWrapper>
        )}
      </Animated.View>
    </View>
  );
}

const MARGIN = smallDevice ? 40 : 80;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: 40 },
  closing: { pointerEvents: 'none' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.identity.black },
  card: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', borderRadius: 20 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 10,
    padding: 20,
  },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
