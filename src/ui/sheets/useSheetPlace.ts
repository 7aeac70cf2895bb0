import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { nativeDriver } from '@/platform/nativeDriver';
import { randomId } from '@/platform/randomId';

import { addModal, mitVeloraModalSelector, popModal, updateHeight } from './mitVeloraModalSlice';

/** The height of the row with the close button, above the content. */
export const CLOSE_ROW_HEIGHT = 75;
/** How many points of a covered sheet stay visible above the top one. */
export const PEEK = 10;
const MOVE_MS = 300;

const move = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: MOVE_MS, useNativeDriver: nativeDriver }).start();

/**
 * Adds a sheet to the stack of open sheets and returns its offsets there. `lift` goes from 0 (on
 * top) to `PEEK` (covered); `sink` is how far it moves down, so that its top meets the top of the
 * sheet above. The layout of the sheet does not change.
 */
export function useSheetPlace(isFullScreen: boolean, height: number) {
  const dispatch = useAppDispatch();
  const [entry] = useState(() => ({ id: randomId(), isFullScreen, height }));
  const above = useEqualSelector((state) => mitVeloraModalSelector.covering(state, entry.id));
  const [lift] = useState(() => new Animated.Value(0));
  const [sink] = useState(() => new Animated.Value(0));
  const [frameHeight, setFrameHeight] = useState(0);
  const lastHeight = useRef(height);

  useEffect(() => {
    dispatch(addModal(entry));
    return () => void dispatch(popModal(entry.id));
  }, [dispatch, entry]);

  useEffect(() => {
    if (height) dispatch(updateHeight({ uid: entry.id, height }));
  }, [dispatch, entry, height]);

  // The layout already has the new height: move the sheet back before that becomes visible.
  useLayoutEffect(() => {
    const grown = height - lastHeight.current;
    lastHeight.current = height;
    if (!grown) return;
    sink.setValue(grown);
    move(sink, 0);
  }, [height, sink]);

  useEffect(() => {
    move(lift, above ? PEEK : 0);
    if (!above) move(sink, 0);
    else if (frameHeight && !above.isFullScreen)
      move(sink, frameHeight - CLOSE_ROW_HEIGHT - above.height);
  }, [above, frameHeight, lift, sink]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setFrameHeight(nativeEvent.layout.height);
  return { lift, sink, onLayout };
}
