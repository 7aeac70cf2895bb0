import { useNavigation } from '@react-navigation/native';
import { use } from 'react';

import { InSuccessStack } from './successStack';

/** Removes the current step before the next one opens, so that "back" skips it. */
export function useLeaveStep() {
  const navigation = useNavigation();
  const isInSuccessStack = use(InSuccessStack);
  return () => void (isInSuccessStack && navigation.goBack());
}
