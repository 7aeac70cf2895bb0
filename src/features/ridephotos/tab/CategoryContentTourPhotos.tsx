import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import type { Language } from '@/core/config/languages';
import { useLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch } from '@/core/store/hooks';
import type { HubContentProps } from '@/features/account/hub/hubContent';
import { useSectionJump } from '@/features/passes/carousel/useSectionJump';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';

import { PhotoList } from './PhotoList';

/** The member's ride photos in the account hub. */
export function CategoryContentTourPhotos(props: HubContentProps) {
  const dispatch = useAppDispatch();
  // This category has a single section, so a link needs no further step.
  useSectionJump(props, ['tourPhotos'], () => {});
  const language = useLanguage();
  const loadedIn = useRef<Language>(null);
  // Also loads them when the member returns after a change of language, but not after each scan: the
  // list would no longer start at the new photo.
  useFocusEffect(
    useCallback(() => {
      if (loadedIn.current === language) return;
      loadedIn.current = language;
      dispatch(onForegroundUpdateRidePhotosRequest(true));
      const { seenRidePhotoInstructions } = persistentStorage;
      if (!seenRidePhotoInstructions.get()) seenRidePhotoInstructions.set(true);
    }, [dispatch, language]),
  );
  return <PhotoList />;
}
