/** `cartLocation`: whether the small or the large form of the floating basket was pressed. */
export const trackViewCartRequest = (
  isMembership: boolean,
  cartLocation: 'Top Menu' | 'Button',
) => ({ type: 'TRACK_VIEW_CART' as const, isMembership, cartLocation });

export const trackBeginCheckoutRequest = (isMembership: boolean) => ({
  type: 'TRACK_BEGIN_CHECKOUT' as const,
  isMembership,
});
