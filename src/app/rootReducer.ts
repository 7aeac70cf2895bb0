import { combineReducers } from '@reduxjs/toolkit';

import { mitVeloraReducer } from '../../account/mitVeloraSlice';
import { permissionsDataReducer } from '../../account/permissions/permissionsDataSlice';
import { trackingReducer } from '../../engagement/tracking/trackingSlice';
import { tableBookingReducer } from '../../food/booking/tableBookingSlice';
import { foodReducer } from '../../food/places/foodSlice';
import { frontpageDiamondReducer } from '../../home/frontPage/frontpageDiamondSlice';
import { homeReducer } from '../../home/frontPage/homeSlice';
import { openingHoursReducer } from '../../home/openingHours/openingHoursSlice';
import { eventReducer } from '../../home/programme/eventSlice';
import { filterReducer } from '../../map/filters/filterSlice';
import { bottomSheetHandleFilterReducer } from '../../map/places/bottomSheetHandleFilterSlice';
import { categoryToShowReducer } from '../../map/places/categoryToShowSlice';
import { locationReducer } from '../../map/places/locationSlice';
import { rideReducer } from '../../map/places/rideSlice';
import { membershipBasketReducer } from '../../membership/basket/membershipBasketSlice';
import { membershipPaymentReducer } from '../../membership/payment/membershipPaymentSlice';
import { upgradeBasketReducer } from '../../membership/upgrade/upgradeBasketSlice';
import { moreReducer } from '../../more/links/moreSlice';
import { navigationReducer } from '../../navigation/scenes/navigationSlice';
import { addPassReducer } from '../../passes/addPass/addPassSlice';
import { assignCardReducer } from '../../passes/assignCard/assignCardSlice';
import { digitalPackagesReducer } from '../../passes/digitalPackages/digitalPackagesSlice';
import { profileSceneReducer } from '../../passes/hub/profileSceneSlice';
import { passOverlayReducer } from '../../passes/passOverlay/passOverlaySlice';
import { passReducer } from '../../passes/records/passSlice';
import { rideTicketsReducer } from '../../passes/rideTickets/rideTicketsSlice';
import { ridePhotosReducer } from '../../ridephotos/ridePhotosSlice';
import { tourpassUpgradeReducer } from '../../ridephotos/tourpassUpgrade/tourpassUpgradeSlice';
import { inputReducer } from '../../server/forms/inputSlice';
import { basketReducer } from '../../shop/basket/basketSlice';
import { productsReducer } from '../../shop/products/productsSlice';
import { purchaseReducer } from '../../shop/purchase/purchaseSlice';
import { mitVeloraModalReducer } from '../../ui/sheets/mitVeloraModalSlice';
import { zulGeneralReducer } from '../../zul/benefits/zulGeneralSlice';
import { zulNotificationsReducer } from '../../zul/benefits/zulNotificationsSlice';
import { zulReducer } from '../../zul/benefits/zulSlice';
import { settingsReducer } from '../config/settingsSlice';
import { textReducer } from '../language/textSlice';
import { spinnersReducer } from '../sagas/spinnersSlice';
import { mainReducer } from '../start/mainSlice';

/** The whole shared state: 40 slices, each changed only by its own reducer. */
export const rootReducer = combineReducers({
  addPass: addPassReducer,
  assignCard: assignCardReducer,
  basket: basketReducer,
  bottomSheetHandleFilter: bottomSheetHandleFilterReducer,
  categoryToShow: categoryToShowReducer,
  digitalPackages: digitalPackagesReducer,
  event: eventReducer,
  filter: filterReducer,
  food: foodReducer,
  frontpageDiamonds: frontpageDiamondReducer,
  home: homeReducer,
  input: inputReducer,
  location: locationReducer,
  zul: zulReducer,
  zulGeneral: zulGeneralReducer,
  zulNotifications: zulNotificationsReducer,
  main: mainReducer,
  membershipBasket: membershipBasketReducer,
  membershipPayment: membershipPaymentReducer,
  mitVelora: mitVeloraReducer,
  mitVeloraModal: mitVeloraModalReducer,
  moreScene: moreReducer,
  navigation: navigationReducer,
  openingHours: openingHoursReducer,
  pass: passReducer,
  passOverlay: passOverlayReducer,
  permissionsData: permissionsDataReducer,
  products: productsReducer,
  profileScene: profileSceneReducer,
  purchase: purchaseReducer,
  ride: rideReducer,
  ridePhotos: ridePhotosReducer,
  rideTickets: rideTicketsReducer,
  settings: settingsReducer,
  spinners: spinnersReducer,
  tableBooking: tableBookingReducer,
  text: textReducer,
  tourpassUpgrade: tourpassUpgradeReducer,
  tracking: trackingReducer,
  upgradeBasket: upgradeBasketReducer,
});

export type AppState = ReturnType<typeof rootReducer>;
