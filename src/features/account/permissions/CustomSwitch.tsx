import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

type CustomSwitchProps = {
  /** What holds; the switch shows it whenever nothing is under way. */
  selected?: boolean;
  width?: number;
  /** The knob has arrived. The switch shows the wish until `onEnd` is called, then what holds. */
  onChange?: (selected: boolean, onEnd: () => void) => void;
  /** Takes the press in place of the switch, which stays as it is. */
  onBeforeChange?: () => void;
  textOn?: string;
  textOff?: string;
  colorOn?: string;
  colorOff?: string;
  /** What a screen reader says: usually the text beside it. */
  'aria-label': string;
};

const SLIDE = 300;

/** A switch whose knob says what it means. */
export function CustomSwitch({
  selected = false,
  width = 60,
  onChange,
  onBeforeChange,
  textOn,
  textOff,
  colorOn,
  colorOff,
  ...name
}: CustomSwitchProps) {
  const [wish, setWish] = useState<boolean>();
  const isOn = wish ?? selected;
  /** From 0, off, to 1, on. */
  const [position] = useState(() => new Animated.Value(Number(isOn)));
  useEffect(() => position.setValue(Number(isOn)), [position, isOn]);

  const press = () => {
    if (onBeforeChange) return onBeforeChange();
    // The last wish has not been answered yet.
    if (wish !== undefined) return;
    Animated.timing(position, {
      toValue: Number(!isOn),
      duration: SLIDE,
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => {
      if (!finished) return;
      setWish(!isOn);
      onChange?.(!isOn, () => setWish(undefined));
    });
  };
  const translateX = Animated.multiply(position, width / 3);
  return (
    <ButtonWrapper
      {...name}
      role="switch"
      aria-checked={isOn}
      style={[styles.area, { width }]}
      onPress={press}
    >
      <View style={[styles.track, { backgroundColor: colorOff }]}>
        <Animated.View style={[styles.fill, { backgroundColor: colorOn, opacity: position }]} />
      </View>
      <Animated.View style={[styles.knob, { width: (width * 2) / 3, transform: [{ translateX }] }]}>
        <TextView
          caps
          center
          noPadding
          adjustsFontSizeToFit
          numberOfLines={1}
          text={isOn ? textOn : textOff}
          font={styles.label}
        />
      </Animated.View>
    </ButtonWrapper>
  );
}

const border = { borderWidth: 1, borderColor: colors.identity.gold };

const styles = StyleSheet.create({
  /** Higher than the knob: wet fingers miss. */
  area: { height: 48, justifyContent: 'center' },
  track: { ...border, height: 20, borderRadius: 40, overflow: 'hidden' },
  fill: { flex: 1 },
  knob: {
    ...border,
    position: 'absolute',
    height: 30,
    paddingHorizontal: 4,
    justifyContent: 'center',
    borderRadius: 35,
    backgroundColor: colors.identity.white,
  },
  label: { ...HeroicCondensed.Regular, fontSize: 16, lineHeight: 18 },
});
