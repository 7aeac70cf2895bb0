import { StyleSheet, Switch } from 'react-native';

import { isIos } from '@/core/config/buildConfig';
import { colors } from '@/ui/theme/colors';

type UISwitchProps = {
  value: boolean;
  onChange: (value: boolean) => void;
  /** What a screen reader says: usually the text beside it. */
  'aria-label': string;
};

const { creme, gold, goldBrown } = colors.identity;
const track = { false: creme, true: gold };
/** A browser has a colour of its own for the thumb of a switch that is on. */
const inBrowser = { activeThumbColor: goldBrown };

/** The on/off switch in the park's colours. */
export const UISwitch = ({ value, onChange, ...name }: UISwitchProps) => (
  <Switch
    {...name}
    {...inBrowser}
    value={value}
    thumbColor={goldBrown}
    trackColor={track}
    style={styles.switch}
    onValueChange={onChange}
  />
);

const styles = StyleSheet.create({
  switch: { backgroundColor: 'transparent', borderRadius: isIos() ? 15 : 0 },
});
