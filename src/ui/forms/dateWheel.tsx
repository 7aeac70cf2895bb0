import { StyleSheet } from 'react-native';
import DatePicker from 'react-native-date-picker';

import { colors } from '@/ui/theme/colors';

import type { DateWheel as Type } from './dateWheel.types';
import { useTurningWheel } from './turningWheel';

export const DateWheel: Type = ({ date, latest, locale, width, name, error, onChange }) => (
  <DatePicker
    mode="date"
    theme="light"
    is24hourSource="locale"
    accessibilityLabel={name}
    date={date}
    maximumDate={latest}
    locale={locale}
    dividerColor={colors.identity.gold}
    style={[{ width }, error && styles.error]}
    onStateChange={useTurningWheel()}
    onDateChange={onChange}
  />
);

const styles = StyleSheet.create({
  error: { borderWidth: 1, borderRadius: 20, borderColor: colors.identity.badRed },
});
