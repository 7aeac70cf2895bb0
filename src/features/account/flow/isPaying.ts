/*
 * Tells whether a payment screen is open above the tabs.
 */
import { navigationService } from '@/navigation/navigationService';

export const isPaying = () =>
  navigationService.isOpenAboveTabs(['APP_SHOP_PAYING_SCENE', 'APP_SHOP_PAYING_WEBVIEW_SCENE']);
