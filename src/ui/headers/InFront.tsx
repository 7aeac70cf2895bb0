import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useOutOfReach } from '@/platform/keyboardAccess';

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * A part of a screen that reacts only while no other screen is above it. It ignores touches for a
 * moment after the screen comes to the front, because the second tap of a double tap was meant for
 * the screen before.
 */
export function InFront({ style, children }: Props) {
  const view = useRef<View>(null);
  const isFocused = useIsFocused();
  const isSettled = useIsSettled(isFocused);
  useOutOfReach(view, !isFocused);
  return (
    <View ref={view} style={style}>
      {children}
      {!isSettled && <View style={styles.cover} />}
    </View>
  );
}

const IGNORE_TOUCHES_MS = 300;

function useIsSettled(isFocused: boolean) {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setIsSettled(true), IGNORE_TOUCHES_MS);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [isFocused]);
  return isSettled;
}

const styles = StyleSheet.create({ cover: StyleSheet.absoluteFill });
