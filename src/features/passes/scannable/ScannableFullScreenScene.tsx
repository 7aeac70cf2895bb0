import { useState } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { PagesSheet } from '@/features/passes/carousel/PagesSheet';
import { ProfileSceneActions } from '@/features/passes/hub/profileSceneSlice';
import { ticketGroups } from '@/features/passes/tickets/ticketGroups';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { useScreenBrightnessFull } from '@/ui/scanner/useScreenBrightnessFull';

import { TicketItem } from './TicketItem';

/** Tickets side by side, each with its code for the gate. */
export function ScannableFullScreenScene({ route }: SceneProps<'SCANNABLE_FULL_SCREEN_SCENE'>) {
  const { items, index, itemType, receipt } = route.params;
  const dispatch = useAppDispatch();
  const [front, setFront] = useState(index);
  const [isCarouselEnabled, setCarouselEnabled] = useState(true);
  useScreenBrightnessFull();

  /** The stack that was opened stands on the ticket that was seen last. */
  const keepIndex = (seen: number) => {
    const stack = ticketGroups.find((group) => group.itemType === itemType);
    // Among packages the pages are not all that lies in the stack.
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
