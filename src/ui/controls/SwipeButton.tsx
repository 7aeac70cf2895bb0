import { memo, useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { getDeviceWidth } from '@/core/config/buildConfig';
import { nativeDriver } from '@/platform/nativeDriver';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

import { SwipeThumb } from './SwipeThumb';

export type SwipeButtonHandle = {
  /** Moves the thumb back to the start, after the action has failed. */
  reset: () => void;
};

type SwipeButtonProps = {
  /** Where the thumb starts, in points from the left end of the track. */
  startPosition: number;
  /** Where the thumb stops, in points from the left end of the track. */
  endPosition: number;
  onSuccess: () => void;
  /** What the swipe does. Read aloud by screen readers. */
  'aria-label': string;
  style?: StyleProp<ViewStyle>;
  /** Shows how to swipe; plays again whenever the props change. */
  animate?: boolean;
  ref?: Ref<SwipeButtonHandle>;
};

const move = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: nativeDriver });

/** A thumb that is dragged along a track, for actions that must not happen by accident. */
export const SwipeButton = memo(function SwipeButton(props: SwipeButtonProps) {
  const { onSuccess, 'aria-label': name, style, ref } = props;
  const [{ startPosition, endPosition }] = useState(props);
  const [posX] = useState(() => new Animated.Value(0));
  const [rotation] = useState(() => new Animated.Value(0));
  const [succeeded, setSucceeded] = useState(false);

  const [hint] = useState(() =>
    Animated.sequence([
      move(posX, endPosition, 500),
      move(rotation, 1, 250),
      move(posX, 0, 500),
      move(rotation, 0, 250),
    ]),
  );
  const isFirst = useRef(true);
  useEffect(() => {
    if (!isFirst.current && !props.animate) return;
    isFirst.current = false;
    hint.reset();
    hint.start();
  }, [props, hint]);

  useImperativeHandle(ref, () => ({
    reset: () => {
      posX.setValue(0);
      setSucceeded(false);
    },
  }));

  const complete = () => {
    if (succeeded) return;
    setSucceeded(true);
    onSuccess();
  };

  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <SwipeThumb
      aria-label={name}
      onGrab={() => {
        hint.stop();
        rotation.setValue(0);
      }}
      onMove={(distance) => {
        if (startPosition < distance && distance < endPosition) posX.setValue(distance);
      }}
      onRelease={(distance) => {
        if (startPosition + distance > endPosition) complete();
        else move(posX, 0, 200).start();
      }}
      onComplete={complete}
      style={[
        styles.thumb,
        style,
        {
          left: succeeded ? getDeviceWidth() : startPosition,
          transform: [{ translateX: posX }, { rotate }],
        },
      ]}
    >
      <Img gold imageConfig={images.newArrowRight} />
    </SwipeThumb>
  );
});

const styles = StyleSheet.create({ thumb: { width: 40, height: 40, borderRadius: 40 } });
