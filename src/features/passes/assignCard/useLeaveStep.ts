import { useNavigation } from '@react-navigation/native';
import { use } from 'react';

import { InSuccessStack } from './successStack';

/** Takes a step off the stack after a purchase before the next one opens, so that back skips it. */
export function useLeaveStep() {
  const navigation = useNavigation();
  const isInSuccessStack = use(InSuccessStack);
  return () => void (isInSuccessStack && navigation.goBack());
}
