import { useRef, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { closeByEscape, useOutOfReach } from '@/platform/keyboardAccess';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

type ReviewViewProps = {
  /** The view's number, starting at 1. It is invisible when `position` differs by 0.5 or more. */
  place: number;
  position: Animated.Value;
  isInFocus: boolean;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** One of several views on the same card, of which one is visible at a time. */
export function ReviewView({
  place,
  position,
  isInFocus,
  onClose,
  style,
  children,
}: ReviewViewProps) {
  const getText = useGetText();
  const view = useRef<View>(null);
  const outOfReach = useOutOfReach(view, !isInFocus);
  const opacity = position.interpolate({
    inputRange: [place - 0.5, place, place + 0.5],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      ref={view}
      {...outOfReach}
      style={[styles.view, style, { opacity, pointerEvents: isInFocus ? 'auto' : 'none' }]}
    >
      {children}
      <ButtonWrapper
        {...(isInFocus && closeByEscape)}
        aria-label={getText('MODAL_CLOSE_BUTTON')}
        hitSlop={8}
        style={styles.cross}
        onPress={onClose}
      >
        <Img gold imageConfig={images.cross} />
      </ButtonWrapper>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill, justifyContent: 'center', padding: 24 },
  cross: { padding: 14, position: 'absolute', right: 0, top: 0 },
});
