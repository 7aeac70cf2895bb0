import { showAlert } from '@/core/alerts/alerts';

/** For a basket that could not be loaded again and has been emptied. */
export const alertBasketIsGone = () =>
  void showAlert({ title: 'BasketGoneTitle', text: 'BasketGoneText' });
