import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { closeByEscape } from '@/platform/keyboardAccess';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

import { SheetLayer } from './SheetLayer';
import { riseWith, useVeil } from './useVeil';

type UISelectSliderProps = {
  children?: ReactNode;
  /** Shows a round back button above the panel. */
  showBackButton?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

const REMOVE_AFTER_MS = 200;

/** A white panel that slides up from the bottom. Its stack presents the screen as `slider`. */
export const UISelectSlider = memo(function UISelectSlider({
  children,
  showBackButton = true,
  contentContainerStyle,
}: UISelectSliderProps) {
  const navigation = useNavigation();
  const getText = useGetText();
  const { bottom } = useSafeAreaInsets();
  const { veil, isClosing } = useVeil(REMOVE_AFTER_MS);
  return (
    <SheetLayer veil={veil} isClosing={isClosing}>
      <Animated.View style={[styles.sheet, riseWith(veil)]}>
        {showBackButton && (
          <ButtonWrapper
            {...closeByEscape}
            aria-label={getText('MODAL_CLOSE_BUTTON')}
            style={styles.close}
            onPress={() => navigation.goBack()}
          >
            <Img gold imageConfig={images.cross} />
          </ButtonWrapper>
        )}
        <View style={[styles.panel, contentContainerStyle]}>
          {children}
          <View style={[styles.lowerEdge, { height: bottom }]} />
        </View>
      </Animated.View>
    </SheetLayer>
  );
});

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    maxHeight: '100%',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  close: {
    width: 42,
    height: 42,
    margin: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: colors.identity.white,
  },
  panel: {
    width: '100%',
    // In a low window, a list gets smaller. Without a list, the upper end of the content is cut off.
    flexShrink: 1,
    justifyContent: 'flex-end',
    paddingVertical: 40,
    borderTopLeftRadius: 13,
    borderTopRightRadius: 13,
    backgroundColor: colors.identity.white,
  },
  // Without a colour, the shadow of a bar at the end of the panel shows as a line here.
  lowerEdge: { backgroundColor: colors.identity.white },
});
