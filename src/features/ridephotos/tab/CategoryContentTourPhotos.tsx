import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { HubContentProps } from '@/features/account/hub/hubContent';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { useSectionJump } from '@/features/passes/carousel/useSectionJump';
import { onForegroundUpdateRidePhotosRequest } from '@/features/ridephotos/ridePhotoActions';

import { PhotoList } from './PhotoList';

/** The member's ride photos in the account hub. */
export function CategoryContentTourPhotos(props: HubContentProps) {
  const dispatch = useAppDispatch();
  // This category has a single section, so a link needs no further step.
  useSectionJump(props, ['tourPhotos'], () => {});
  const language = useLanguage();
  const login = useAppSelector(mitVeloraSelector.loginToken);
  const loadedFor = useRef('');
  // Also loads them when the member returns after a change of language, or after a new login, because
  // the old one may have expired before they arrived. But not after each scan: the list would no longer
  // start at the new photo.
  useFocusEffect(
    useCallback(() => {
      const wanted = `${language} ${login}`;
      if (!login || loadedFor.current === wanted) return;
      loadedFor.current = wanted;
      dispatch(onForegroundUpdateRidePhotosRequest(true));
      const { seenRidePhotoInstructions } = persistentStorage;
      if (!seenRidePhotoInstructions.get()) seenRidePhotoInstructions.set(true);
    }, [dispatch, language, login]),
  );
  return <PhotoList />;
}
