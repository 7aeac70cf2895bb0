import { useEffect } from 'react';
import { Keyboard } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { hasMembershipServicePermission } from '@/features/member/profile/profilePredicates';
import { TermsBox } from '@/ui/controls/TermsBox';

import { assignCardSelectors, assignCardToggleTerms } from './assignCardSlice';

/** Asks for permission to send messages about the card, unless the member already gave it. */
export function CardTerms() {
  const dispatch = useAppDispatch();
  const isAccepted = useAppSelector(assignCardSelectors.termsAccepted);
  const hasPermission = hasMembershipServicePermission(useAppSelector(mitVeloraSelector.profile));
  useEffect(() => {
    if (hasPermission) dispatch(assignCardToggleTerms(true));
  }, [dispatch, hasPermission]);
  if (hasPermission) return null;
  const toggle = (isTicked: boolean) => {
    Keyboard.dismiss();
    dispatch(assignCardToggleTerms(isTicked));
  };
  return <TermsBox ticked={isAccepted} textId="AssignCardTermsCheckboxText" onChange={toggle} />;
}
