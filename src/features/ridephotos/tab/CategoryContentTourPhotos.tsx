import { useEffect } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch } from '@/core/store/hooks';
import type { HubContentProps } from '@/features/passes/hub/hubContent';
import { useSectionJump } from '@/features/passes/hub/useSectionJump';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';

import { PhotoList } from './PhotoList';

/** The member's ride photos in the account hub. */
export function CategoryContentTourPhotos(props: HubContentProps) {
  const dispatch = useAppDispatch();
  // This category has a single section, so a link needs no further step.
  useSectionJump(props, ['tourPhotos'], () => {});
  useEffect(() => {
    dispatch(onForegroundUpdateRidePhotosRequest(true));
    const { seenRidePhotoInstructions } = persistentStorage;
    if (!seenRidePhotoInstructions.get()) seenRidePhotoInstructions.set(true);
  }, [dispatch]);
  return <PhotoList />;
}
