import { useNavigation } from '@react-navigation/native';

import { RemovalFrame } from './RemovalFrame';

/** The card is gone. */
export const CardRemovalCompletedScene = () => (
  <RemovalFrame titleId="CardRemovalCompletedTitle" button="OK" onPress={useNavigation().goBack} />
);
