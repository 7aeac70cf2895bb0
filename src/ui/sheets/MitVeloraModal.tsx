import { memo } from 'react';

import { MitVeloraModalComponent, type MitVeloraModalProps } from './MitVeloraModalComponent';
import { useVeil } from './useVeil';

const REMOVE_AFTER_MS = 250;

/** The sheet of a screen that its stack presents as `bottomSheet`. */
export const MitVeloraModal = memo(function MitVeloraModal(props: MitVeloraModalProps) {
  return <MitVeloraModalComponent {...props} {...useVeil(REMOVE_AFTER_MS)} />;
});
