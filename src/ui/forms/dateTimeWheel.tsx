import DatePicker from 'react-native-date-picker';

import { colors } from '@/ui/theme/colors';

import type { DateTimeWheel as Type } from './dateTimeWheel.types';
import { useTurningWheel } from './turningWheel';

export const DateTimeWheel: Type = ({ date, earliest, latest, locale, width, name, onChange }) => (
  <DatePicker
    mode="datetime"
    theme="light"
    is24hourSource="locale"
    accessibilityLabel={name}
    timeZoneOffsetInMinutes={0}
    minuteInterval={15}
    date={date}
    minimumDate={earliest}
    maximumDate={latest}
    locale={locale}
    dividerColor={colors.identity.gold}
    style={{ width }}
    onStateChange={useTurningWheel()}
    onDateChange={onChange}
  />
);
