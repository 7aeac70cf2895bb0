import { useGetText } from '@/core/language/useGetText';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { parkDay } from '@/core/time/parkDay';

import { CalendarButton } from './CalendarButton';

type Props = { selectedDate?: number; onPress: () => void };

/** A button with the chosen day, or one that asks the user to choose a day. */
export function DateTypeSelector({ selectedDate, onPress }: Props) {
  const getText = useGetText();
  return (
    <CalendarButton
      day={Number(parkDay(selectedDate ?? Date.now()).slice(-2))}
      title={selectedDate ? formatTicketDate(selectedDate) : getText('AppTicketChooseDate')}
      isChosen={selectedDate !== undefined}
      onPress={onPress}
    />
  );
}
