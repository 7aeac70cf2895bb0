import { useState } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { PagesSheet } from '@/features/passes/carousel/PagesSheet';
import { ProfileSceneActions } from '@/features/passes/hub/profileSceneSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { DPackage } from './DPackage';

/** One page per package, with its barcode and its unused parts. */
export function DigitalPackageScene({ route }: SceneProps<'DIGITAL_PACKAGE_SCENE'>) {
  const { items, index } = route.params;
  const dispatch = useAppDispatch();
  const [front, setFront] = useState(index);
  return (
    <PagesSheet
      items={items}
      keyOf={({ visualId }) => `digital_package_${visualId}`}
      startIndex={index}
      onFront={setFront}
      onSettle={(seen) => dispatch(ProfileSceneActions.setDigitalPackageCarouselIndex(seen))}
      renderItem={(ticket, page) => <DPackage ticket={ticket} isInFront={page === front} />}
    />
  );
}
