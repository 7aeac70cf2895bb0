/** Where a login or the making of an account was started; it decides what follows. */
export const MitVeloraFlowContexts = {
  NONE: '',
  NORMAL: 'NORMAL',
  INTRO: 'INTRO',
  PURCHASE: 'PURCHASE',
  RIDEPHOTOS: 'RIDEPHOTOS',
  RECEIVECARD: 'RECEIVECARD',
} as const;

export type MitVeloraFlowContext =
  (typeof MitVeloraFlowContexts)[keyof typeof MitVeloraFlowContexts];
