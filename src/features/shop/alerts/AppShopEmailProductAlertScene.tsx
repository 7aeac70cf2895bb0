import { navigationService } from '@/navigation/navigationService';

import { ShopAlert } from './ShopAlert';

/** Tells users who buy for a large group that there is an easier way than the app. */
export const AppShopEmailProductAlertScene = () => (
  <ShopAlert
    titleId="AppShopEmailProductAlertTitle"
    textHtmlId="AppShopEmailProductAlertDescription"
    buttons={[{ titleId: 'AppShopEmailProductAccept', onPress: navigationService.goBack }]}
  />
);
