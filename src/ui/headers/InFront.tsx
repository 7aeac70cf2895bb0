import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { mainSelector } from '@/core/start/mainSlice';
import { useAppSelector } from '@/core/store/hooks';
import { useOutOfReach, useScreenFocus } from '@/platform/keyboardAccess';

type Props = Pick<ViewProps, 'style' | 'collapsable'> & { children: ReactNode };

/**
 * A part of a screen that reacts only while no other screen is above it. A whole screen needs
 * `collapsable={false}`: otherwise a phone creates this view only when another screen opens, and then
 * moves everything into it.
 */
export function InFront({ children, ...others }: Props) {
  const view = useRef<View>(null);
  const outOfReach = useOutOfReach(view, !useIsFocused());
  useScreenFocus(view, useIsUncovered());
  return (
    <View ref={view} {...outOfReach} {...others}>
      {children}
      <FirstTouchesIgnored />
    </View>
  );
}

/** Whether neither another screen nor an alert is above this one. */
function useIsUncovered() {
  const hasAlert = useAppSelector((state) => mainSelector.showErrorModal(state).show);
  return useIsFocused() && !hasAlert;
}

const IGNORE_TOUCHES_MS = 300;

/**
 * Covers its parent for a moment after it is drawn and whenever its screen comes to the front,
 * because the second tap of a double tap was meant for the screen or the alert before.
 */
export function FirstTouchesIgnored() {
  const isInFront = useIsUncovered();
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => setIsSettled(true), IGNORE_TOUCHES_MS);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [isInFront]);
  // On a phone, an empty view exists only with `collapsable={false}`.
  return isSettled ? null : <View collapsable={false} style={styles.cover} />;
}

const styles = StyleSheet.create({ cover: StyleSheet.absoluteFill });
