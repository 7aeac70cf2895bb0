import { StyleSheet, Switch } from 'react-native';

import { isIos } from '@/core/config/buildConfig';
import { colors } from '@/ui/theme/colors';

type UISwitchProps = {
  value: boolean;
  onChange: (value: boolean) => void;
  /** Read aloud by screen readers: usually the text beside the switch. */
  'aria-label': string;
};

const { creme, gold, goldBrown } = colors.identity;
const track = { false: creme, true: gold };
/** Browsers draw the thumb of a switch that is on in a different colour by default. */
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
