import { useEffect } from 'react';
import { Keyboard } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { hasMembershipServicePermission } from '@/features/account/profile/profilePredicates';
import { TermsBox } from '@/features/account/signUp/TermsBox';

import { assignCardSelectors, assignCardToggleTerms } from './assignCardSlice';

/** May the park write about the card? Who has allowed that already is not asked. */
export function CardTerms() {
  const dispatch = useAppDispatch();
  const isAccepted = useAppSelector(assignCardSelectors.termsAccepted);
  const isKnown = hasMembershipServicePermission(useAppSelector(mitVeloraSelector.profile));
  useEffect(() => {
    if (isKnown) dispatch(assignCardToggleTerms(true));
  }, [dispatch, isKnown]);
  if (isKnown) return null;
  const toggle = (isTicked: boolean) => {
    Keyboard.dismiss();
    dispatch(assignCardToggleTerms(isTicked));
  };
  return <TermsBox ticked={isAccepted} textId="AssignCardTermsCheckboxText" onChange={toggle} />;
}
