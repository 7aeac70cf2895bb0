import { use, type ReactNode } from 'react';

import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';

import { InSuccessStack } from './successStack';

type Props = {
  /** In points. Without it the sheet fills the screen. */
  height?: number;
  children: ReactNode;
};

/** One step of assigning a card: a sheet, or a plain screen in the stack after a purchase. */
export function AssignSheet({ height, children }: Props) {
  if (use(InSuccessStack)) return children;
  return (
    <MitVeloraModal fullScreen={!height} height={height}>
      {children}
    </MitVeloraModal>
  );
}
