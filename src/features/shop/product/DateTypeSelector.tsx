import { useGetText } from '@/core/language/useGetText';
import { formatTicketDate } from '@/features/shop/calendar/formatTicketDate';
import { parkDay } from '@/features/shop/calendar/parkDay';

import { CalendarButton } from './CalendarButton';

type Props = { selectedDate?: number; onPress: () => void };

/** The chosen day on a leaf of a calendar, or today's leaf and the wish to choose one. */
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
