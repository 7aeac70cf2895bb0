/** Where a login or sign-up was started. This decides what happens afterwards. */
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
