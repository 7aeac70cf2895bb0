import { useEffect } from 'react';

import { useAppDispatch } from '../../core/app/hooks';
import { persistentStorage } from '../../core/storage/persistentStorage';
import type { HubContentProps } from '../../passes/hub/hubContent';
import { useSectionJump } from '../../passes/hub/useSectionJump';
import { onForegroundUpdateRidePhotosRequest } from '../ridePhotoActions';

import { PhotoList } from './PhotoList';

/** The member's ride photos, as the account hub shows them. */
export function CategoryContentTourPhotos(props: HubContentProps) {
  const dispatch = useAppDispatch();
  // They have no parts: the wish of a link is served as soon as they show.
  useSectionJump(props, ['tourPhotos'], () => {});
  useEffect(() => {
    dispatch(onForegroundUpdateRidePhotosRequest());
    const { seenRidePhotoInstructions } = persistentStorage;
    if (!seenRidePhotoInstructions.get()) void seenRidePhotoInstructions.set(true);
  }, [dispatch]);
  return <PhotoList />;
}
