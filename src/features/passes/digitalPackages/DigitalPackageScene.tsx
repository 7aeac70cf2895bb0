import { useState } from 'react';

import { useSeenTicket } from '@/features/passes/tickets/useSeenTicket';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PagesSheet } from '@/ui/carousel/PagesSheet';

import { DPackage } from './DPackage';

/** One page per package, with its barcode and its unused parts. */
export function DigitalPackageScene({ route }: SceneProps<'DIGITAL_PACKAGE_SCENE'>) {
  const { items, index } = route.params;
  const [front, setFront] = useState(index);
  useSeenTicket(items[front]);
  return (
    <PagesSheet
      items={items}
      keyOf={({ visualId }) => `digital_package_${visualId}`}
      startIndex={index}
      title={items[index]?.title}
      onFront={setFront}
      renderItem={(ticket, page) => <DPackage ticket={ticket} isInFront={page === front} />}
    />
  );
}
