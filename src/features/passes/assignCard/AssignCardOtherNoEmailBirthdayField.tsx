import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { useGetText } from '@/core/language/useGetText';
import {
  getUTCDateFromDateObjectWithoutTime,
  type DateObjectWithoutTime,
} from '@/core/time/calendarDays';
import { UIInput } from '@/ui/forms/UIInput';

type Props = { birthday: DateObjectWithoutTime | null; error: boolean; onPress: () => void };

/** Shows the card holder's birthday. Pressing it opens the date picker. */
export function AssignCardOtherNoEmailBirthdayField({ birthday, error, onPress }: Props) {
  const label = useGetText()('MitVeloraSettingsLabelBirthday');
  const day = getUTCDateFromDateObjectWithoutTime(birthday);
  return (
    <UIInput
      blocked
      error={error}
      label={label}
      placeHolder={label}
      value={getTimeZoneFormattedDate(day, 'UTC', 'DD-MM-YY')}
      onPress={onPress}
    />
  );
}
