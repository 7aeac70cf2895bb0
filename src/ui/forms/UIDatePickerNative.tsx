import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import {
  getDayYearsAgo,
  getSafeLocalDateFromDateObjectWithoutTime,
  type DateObjectWithoutTime,
} from '@/core/time/calendarDays';

import { DateWheel } from './dateWheel';

type UIDatePickerNativeProps = {
  /** The day to show. */
  value: DateObjectWithoutTime | Date | string | null | undefined;
  onChange: (day: DateObjectWithoutTime) => void;
  error?: boolean;
  /** Read aloud by screen readers. */
  label?: string;
};

/** Where the wheel for an unknown birthday starts. */
export const getDefaultBirthday = () => getDayYearsAgo(24);

/** The date wheel for birthdays. It reports a day only when the user turns it. */
export const UIDatePickerNative = memo(function UIDatePickerNative({
  value,
  onChange,
  error,
  label,
}: UIDatePickerNativeProps) {
  // The end of the day, because wheels start again whenever their limit changes.
  const latest = new Date();
  latest.setHours(23, 59, 59, 0);
  return (
    <View style={styles.middle}>
      <DateWheel
        date={getSafeLocalDateFromDateObjectWithoutTime(value) ?? latest}
        latest={latest}
        locale={useLanguage() === 'da' ? 'da_DK' : 'en_US'}
        width={useWindowDimensions().width}
        error={error}
        name={label}
        onChange={(date) =>
          onChange({
            year: date.getFullYear(),
            month: date.getMonth() + 1,
            date: date.getDate(),
          })
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
});
