import { memo, useImperativeHandle, useState, type Ref } from 'react';
import {
  Animated,
  Easing,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { AnimatedGroupFade } from '@/ui/spinner/AnimatedGroupFade';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';

export type SwitchOption<Value> = { label: string; value: Value };

export type SwitchSelectorHandle = {
  /** Moves the pill. `onPress` is called only with `fire`. */
  toggleItem: (index: number, fire?: boolean) => void;
};

type SwitchSelectorProps<Value> = {
  options: readonly SwitchOption<Value>[];
  /** Read only when the switch first appears. */
  initialIndex?: number;
  onPress?: (value: Value, index: number) => void;
  /** Follows the selected index. */
  positionValue?: Animated.Value;
  height?: number;
  /** Replaces the measured width of the row. */
  switchWidth?: number;
  borderRadius?: number;
  buttonColor?: string;
  backgroundColor?: string;
  textColor?: string;
  activeTextColor?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Overrides `textStyle`, for all labels. */
  selectedTextStyle?: StyleProp<TextStyle>;
  separator?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SwitchSelectorHandle>;
};

const slide = (value: Animated.Value, toValue: number, useNativeDriver = nativeDriver) =>
  Animated.timing(value, {
    toValue,
    duration: 250,
    easing: Easing.linear,
    useNativeDriver,
  }).start();

/** A row of labels with a pill that slides under the selected one. */
function Selector<Value>({
  options,
  initialIndex = 0,
  onPress,
  positionValue,
  height = 50,
  switchWidth,
  borderRadius = 0,
  buttonColor = 'blue',
  backgroundColor = 'white',
  textColor = 'black',
  activeTextColor = colors.identity.white,
  textStyle,
  selectedTextStyle,
  separator = false,
  style,
  ref,
}: SwitchSelectorProps<Value>) {
  const [position] = useState(() => new Animated.Value(initialIndex));
  // React Native cannot animate the colour of a text with its native driver.
  const [tint] = useState(() => new Animated.Value(initialIndex));
  const [chosen, setChosen] = useState(initialIndex);
  const [rowWidth, setRowWidth] = useState(0);
  const pillWidth = (switchWidth || rowWidth) / options.length;
  const share = 100 / options.length;

  const moveTo = (index: number) => {
    setChosen(index);
    slide(position, index);
    slide(tint, index, false);
  };
  const choose = (index: number) => {
    const option = options[index];
    if (!option) return;
    moveTo(index);
    onPress?.(option.value, index);
    if (positionValue) slide(positionValue, index);
  };
  useImperativeHandle(ref, () => ({
    toggleItem: (index, fire = false) => (fire ? choose(index) : moveTo(index)),
  }));

  const labelColor = (index: number) =>
    options.length > 1
      ? tint.interpolate({
          inputRange: [index - 1, index, index + 1],
          outputRange: [textColor, activeTextColor, textColor],
          extrapolate: 'clamp',
        })
      : activeTextColor;
  return (
    <View
      role="radiogroup"
      style={[styles.row, { height, backgroundColor }, style]}
      onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
    >
      <Animated.View
        style={[
          styles.pill,
          { height, borderRadius, backgroundColor: buttonColor },
          pillWidth
            ? {
                width: pillWidth,
                transform: [{ translateX: Animated.multiply(position, pillWidth) }],
              }
            : // Until the row is measured
              { width: `${share}%`, left: `${share * initialIndex}%` },
        ]}
      />
      {options.map(({ label }, index) => (
        <AnimatedGroupFade
          key={index}
          show
          fadesFirst
          durationIn={500}
          style={separator && index > 0 && styles.separated}
        >
          <ButtonWrapper
            role="radio"
            aria-label={label}
            aria-checked={index === chosen}
            style={styles.segment}
            onPress={() => choose(index)}
          >
            {({ pressed }) => (
              <TextView
                center
                adjustsFontSizeToFit
                numberOfLines={1}
                text={label}
                style={[
                  pressed && styles.pressed,
                  { color: labelColor(index) },
                  selectedTextStyle ?? textStyle,
                ]}
              />
            )}
          </ButtonWrapper>
        </AnimatedGroupFade>
      ))}
    </View>
  );
}

export const SwitchSelector = memo(Selector) as typeof Selector;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  pill: { position: 'absolute', left: 0 },
  segment: { flex: 1, justifyContent: 'center', paddingHorizontal: 10 },
  separated: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: 'lightgray' },
  pressed: { opacity: 0.95 },
});
