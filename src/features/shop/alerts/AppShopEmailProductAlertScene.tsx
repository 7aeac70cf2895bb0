import { navigationService } from '@/navigation/navigationService';

import { ShopAlert } from './ShopAlert';

/** Tells a large party that there is an easier way than the app. */
export const AppShopEmailProductAlertScene = () => (
  <ShopAlert
    titleId="AppShopEmailProductAlertTitle"
    textHtmlId="AppShopEmailProductAlertDescription"
    buttons={[{ titleId: 'AppShopEmailProductAccept', onPress: navigationService.goBack }]}
  />
);
