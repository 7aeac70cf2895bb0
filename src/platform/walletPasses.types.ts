/** Near a reader, an iPhone shows its wallet passes on top, also over our codes. This prevents it. */
export type WalletPasses = {
  suppressPass: () => void;
  enablePass: () => void;
};
