import { useState } from 'react';

import { useSeenTicket } from '@/features/passes/tickets/useSeenTicket';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PagesSheet } from '@/ui/carousel/PagesSheet';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';

import { TicketItem } from './TicketItem';

/** One page per ticket, with the barcode for the gate. */
export function ScannableFullScreenScene({ route }: SceneProps<'SCANNABLE_FULL_SCREEN_SCENE'>) {
  const { items, index, receipt } = route.params;
  const [front, setFront] = useState(index);
  useSeenTicket(items[front]);
  const [isCarouselEnabled, setCarouselEnabled] = useState(true);
  useScreenBrightnessFull();

  return (
    <PagesSheet
      items={items}
      keyOf={({ visualId }) => `detail-${visualId}`}
      startIndex={index}
      title={items[index]?.title}
      isLocked={!isCarouselEnabled}
      onFront={setFront}
      renderItem={(ticket, page) => (
        <TicketItem
          ticket={ticket}
          isInFront={page === front}
          receipt={receipt}
          setCarouselEnabled={setCarouselEnabled}
        />
      )}
    />
  );
}
