import { use, type ReactNode } from 'react';

import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';

import { InSuccessStack } from './successStack';

type Props = {
  /** Of a low sheet; without it the sheet fills the screen. */
  height?: number;
  children: ReactNode;
};

/** A step in the giving of a card: a sheet over the app, or a screen of the stack after a purchase. */
export function AssignSheet({ height, children }: Props) {
  if (use(InSuccessStack)) return children;
  return (
    <MitVeloraModal fullScreen={!height} height={height}>
      {children}
    </MitVeloraModal>
  );
}
