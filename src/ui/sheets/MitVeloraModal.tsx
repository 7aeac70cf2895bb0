import { memo } from 'react';

import { MitVeloraModalComponent, type MitVeloraModalProps } from './MitVeloraModalComponent';
import { useVeil } from './useVeil';

const HOLD = 250;

/** The sheet of a screen; its stack presents it as `bottomSheet`. */
export const MitVeloraModal = memo(function MitVeloraModal(props: MitVeloraModalProps) {
  return <MitVeloraModalComponent {...props} veil={useVeil(HOLD)} />;
});
