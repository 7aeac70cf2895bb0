import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

export type CustomSwitchProps = {
  /** The stored value. The switch shows it except while a change is being saved. */
  selected?: boolean;
  width?: number;
  /**
   * Called after the knob has moved. The switch shows the new value until `onEnd` is called, then
   * `selected`.
   */
  onChange?: (selected: boolean, onEnd: () => void) => void;
  /** If set, a press calls this and does not move the switch. */
  onBeforeChange?: () => void;
  textOn?: string;
  textOff?: string;
  colorOn?: string;
  colorOff?: string;
  /** The name for screen readers, usually the text next to the switch. */
  'aria-label': string;
};

const SLIDE_MS = 300;

/** A switch with a text on its knob. */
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
  const [requested, setRequested] = useState<boolean>();
  const isOn = requested ?? selected;
  /** 0 is off, 1 is on. */
  const [position] = useState(() => new Animated.Value(Number(isOn)));
  useEffect(() => position.setValue(Number(isOn)), [position, isOn]);

  const press = () => {
    if (onBeforeChange) return onBeforeChange();
    // The last change is still being saved.
    if (requested !== undefined) return;
    Animated.timing(position, {
      toValue: Number(!isOn),
      duration: SLIDE_MS,
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => {
      if (!finished) return;
      setRequested(!isOn);
      onChange?.(!isOn, () => setRequested(undefined));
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
  /** Taller than the knob, so that it is easier to hit. */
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
