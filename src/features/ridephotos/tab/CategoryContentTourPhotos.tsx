import { useEffect } from 'react';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch } from '@/core/store/hooks';
import type { HubContentProps } from '@/features/passes/hub/hubContent';
import { useSectionJump } from '@/features/passes/hub/useSectionJump';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';

import { PhotoList } from './PhotoList';

/** The member's ride photos, as the account hub shows them. */
export function CategoryContentTourPhotos(props: HubContentProps) {
  const dispatch = useAppDispatch();
  // They have no parts: the wish of a link is served as soon as they show.
  useSectionJump(props, ['tourPhotos'], () => {});
  useEffect(() => {
    dispatch(onForegroundUpdateRidePhotosRequest());
    const { seenRidePhotoInstructions } = persistentStorage;
    if (!seenRidePhotoInstructions.get()) seenRidePhotoInstructions.set(true);
  }, [dispatch]);
  return <PhotoList />;
}
