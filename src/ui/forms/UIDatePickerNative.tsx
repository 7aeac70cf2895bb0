import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import {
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

/** The date wheel for birthdays. It reports a day only when the user turns it. */
export const UIDatePickerNative = memo(function UIDatePickerNative({
  value,
  onChange,
  error,
  label,
}: UIDatePickerNativeProps) {
  const now = new Date();
  return (
    <View style={styles.middle}>
      <DateWheel
        date={getSafeLocalDateFromDateObjectWithoutTime(value) ?? now}
        latest={now}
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
