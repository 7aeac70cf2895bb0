/** An iPhone near a reader puts the passes of its wallet before everything, codes on screen too. */
export type WalletPasses = {
  suppressPass: () => void;
  enablePass: () => void;
};
