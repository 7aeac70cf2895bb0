import { useEffect, useState } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { PagesSheet } from '@/features/passes/carousel/PagesSheet';
import { ProfileSceneActions } from '@/features/passes/hub/profileSceneSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { getDigitalPackageDetails } from './digitalPackageActions';
import { DPackage } from './DPackage';

/** One page per package, with its barcode and its unused parts. */
export function DigitalPackageScene({ route }: SceneProps<'DIGITAL_PACKAGE_SCENE'>) {
  const { items, index } = route.params;
  const dispatch = useAppDispatch();
  const [front, setFront] = useState(index);

  const shown = items[front]?.visualId;
  useEffect(() => {
    if (shown) dispatch(getDigitalPackageDetails(shown));
  }, [dispatch, shown]);
  return (
    <PagesSheet
      items={items}
      keyOf={({ visualId }) => `digital_package_${visualId}`}
      startIndex={index}
      onFront={setFront}
      onSettle={(seen) => dispatch(ProfileSceneActions.setDigitalPackageCarouselIndex(seen))}
      renderItem={(ticket) => <DPackage ticket={ticket} />}
    />
  );
}
