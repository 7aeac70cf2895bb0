import { useGetText } from '@/core/language/useGetText';
import { displayPrice } from '@/features/park/products/displayPrice';
import type { EventRecord } from '@/features/park/programme/assembleEvents';
import { images } from '@/ui/images/images';

import { EventFactRow } from './EventFactRow';

/** The price of an event: a single price, a price range or a text. */
export function EventPriceRow({ event: { details } }: { event: EventRecord }) {
  const getText = useGetText();
  const { eventPrice1Lowest, eventPrice1Highest, eventPrice1Comment } = details;
  const prices = [...new Set([eventPrice1Lowest, eventPrice1Highest])].filter((price) => price > 0);
  const isPriced = prices.length > 0;
  return (
    <EventFactRow
      icon={images.eventTicket}
      headline={
        isPriced
          ? prices.map((price) => displayPrice(getText, price)).join(' - ')
          : eventPrice1Comment
      }
      subHeadline={isPriced ? eventPrice1Comment : undefined}
    />
  );
}
