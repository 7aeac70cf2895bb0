import { memo, useState } from 'react';
import { Animated } from 'react-native';

import { MitVeloraModalComponent, type MitVeloraModalProps } from './MitVeloraModalComponent';
import { VEIL_OPACITY } from './useVeil';

/** A sheet that is not a screen: it is open while its parent draws it. */
export const MitVeloraModalStatic = memo(function MitVeloraModalStatic(props: MitVeloraModalProps) {
  const [veil] = useState(() => new Animated.Value(VEIL_OPACITY));
  return <MitVeloraModalComponent {...props} veil={veil} />;
});
