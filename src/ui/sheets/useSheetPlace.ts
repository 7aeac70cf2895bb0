import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { nativeDriver } from '@/platform/nativeDriver';
import { randomId } from '@/platform/randomId';

import { addModal, mitVeloraModalSelector, popModal, updateHeight } from './mitVeloraModalSlice';

/** The row above the content, with the close button. */
export const CLOSE_ROW = 75;
/** How far a covered sheet looks out above the one on top. */
export const PEEK = 10;
const DURATION = 300;

const move = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: DURATION, useNativeDriver: nativeDriver }).start();

/**
 * Puts a sheet on the stack of open sheets and tells where it stands there. `lift` goes from 0 (on
 * top) to `PEEK` (covered); `sink` is how far it gives way downwards, so that its top meets that of
 * the sheet above. It keeps its own layout all the while.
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

  // The layout has jumped to the new height: it is moved back before that can be seen.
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
    else if (frameHeight && !above.isFullScreen) move(sink, frameHeight - CLOSE_ROW - above.height);
  }, [above, frameHeight, lift, sink]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setFrameHeight(nativeEvent.layout.height);
  return { lift, sink, onLayout };
}
