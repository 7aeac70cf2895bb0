import { useNavigation } from '@react-navigation/native';

import { RemovalFrame } from './RemovalFrame';

/** Confirms that the card was removed. */
export const CardRemovalCompletedScene = () => (
  <RemovalFrame titleId="CardRemovalCompletedTitle" button="OK" onPress={useNavigation().goBack} />
);
