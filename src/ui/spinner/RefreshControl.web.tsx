import { useEffect, useRef, useState, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RefreshControlType } from './RefreshControl.types';
import { Spinner } from './Spinner';

/**
 * In points: how far the content can be pulled, and where it stays while refreshing. Releasing it
 * beyond that second point starts the refresh.
 */
const MAX_PULL = 90;
const REFRESH_PULL = 60;

/** Reports how far the content is pulled down, while the list is scrolled to its top. */
function watchPulling(
  content: HTMLElement,
  report: (distance: number) => void,
  letGo: (distance: number) => void,
) {
  const stopping = new AbortController();
  const { signal } = stopping;
  const isAtTop = () => (content.firstElementChild?.scrollTop ?? 0) <= 0;
  let start: number | undefined;
  let distance = 0;
  const end = () => {
    if (distance > 0) letGo(distance);
    start = undefined;
    distance = 0;
  };
  const press = ({ clientY }: PointerEvent) => {
    start = isAtTop() ? clientY : undefined;
  };
  const move = ({ clientY }: PointerEvent) => {
    if (start === undefined) return;
    distance = isAtTop() ? Math.min(Math.max((clientY - start) / 2, 0), MAX_PULL) : 0;
    report(distance);
  };
  // Without this the browser uses the touch for its own scrolling.
  const claim = (event: TouchEvent) => {
    if (distance > 0 && event.cancelable) event.preventDefault();
  };
  content.addEventListener('pointerdown', press, { signal });
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', end, { signal });
  window.addEventListener('pointercancel', end, { signal });
  content.addEventListener('touchmove', claim, { signal, passive: false });
  return () => stopping.abort();
}

/** The list passes itself as the child, as it does on a phone. */
export const RefreshControl: RefreshControlType = ({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset = 0,
  style,
  children,
}) => {
  const content = useRef<HTMLDivElement>(null);
  const refresh = useRef(onRefresh);
  const [pulled, setPulled] = useState(0);
  useEffect(() => {
    refresh.current = onRefresh;
  });
  useEffect(() => {
    if (!content.current || !enabled || refreshing) return;
    return watchPulling(content.current, setPulled, (distance) => {
      setPulled(0);
      if (distance >= REFRESH_PULL) refresh.current?.();
    });
  }, [enabled, refreshing]);

  const offset = refreshing ? REFRESH_PULL : pulled;
  const moved: CSSProperties = {
    ...filling,
    // No transform at rest: inside a transform, `position: fixed` would no longer refer to the
    // window.
    transform: offset ? `translateY(${offset}px)` : undefined,
    transition: pulled ? undefined : 'transform 200ms',
    userSelect: pulled ? 'none' : undefined,
    // For Safari.
    WebkitUserSelect: pulled ? 'none' : undefined,
  };
  return (
    <View style={[style, styles.frame]}>
      {offset > 0 && (
        <View style={[styles.wheel, { top: progressViewOffset + 15 }]}>
          <Spinner size={30} />
        </View>
      )}
      <div ref={content} style={moved}>
        {children}
      </div>
    </View>
  );
};

const filling: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 };

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  wheel: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
