import { useState } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { PagesSheet } from '@/features/passes/carousel/PagesSheet';
import { ProfileSceneActions } from '@/features/passes/hub/profileSceneSlice';
import { ticketGroups } from '@/features/passes/tickets/ticketGroups';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';

import { TicketItem } from './TicketItem';

/** One page per ticket, with the barcode for the gate. */
export function ScannableFullScreenScene({ route }: SceneProps<'SCANNABLE_FULL_SCREEN_SCENE'>) {
  const { items, index, itemType, receipt } = route.params;
  const dispatch = useAppDispatch();
  const [front, setFront] = useState(index);
  const [isCarouselEnabled, setCarouselEnabled] = useState(true);
  useScreenBrightnessFull();

  /** Makes the stack in the hub show the ticket that was seen last. */
  const keepIndex = (seen: number) => {
    const stack = ticketGroups.find((group) => group.itemType === itemType);
    // The stack of packages also contains items that have no page here, so the index differs.
    if (!stack || itemType === 'digital') return;
    dispatch(ProfileSceneActions.setIndex({ name: stack.indexName, index: seen }));
  };
  return (
    <PagesSheet
      items={items}
      keyOf={({ visualId }) => `detail-${visualId}`}
      startIndex={index}
      isLocked={!isCarouselEnabled}
      onFront={setFront}
      onSettle={keepIndex}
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
