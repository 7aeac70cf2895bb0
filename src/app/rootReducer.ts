import { combineReducers } from '@reduxjs/toolkit';

import { settingsReducer } from '@/core/config/settingsSlice';
import { textReducer } from '@/core/language/textSlice';
import { spinnersReducer } from '@/core/sagas/spinnersSlice';
import { mainReducer } from '@/core/start/mainSlice';
import { trackingReducer } from '@/engagement/tracking/trackingSlice';
import { permissionsDataReducer } from '@/features/account/permissions/permissionsDataSlice';
import { passOverlayReducer } from '@/features/dormant/passOverlay/passOverlaySlice';
import { tableBookingReducer } from '@/features/food/booking/tableBookingSlice';
import { frontpageDiamondReducer } from '@/features/home/frontPage/frontpageDiamondSlice';
import { homeReducer } from '@/features/home/frontPage/homeSlice';
import { categoryToShowReducer } from '@/features/map/map/categoryToShowSlice';
import { bottomSheetHandleFilterReducer } from '@/features/map/sheet/bottomSheetHandleFilterSlice';
import { mitVeloraReducer } from '@/features/member/mitVeloraSlice';
import { moreReducer } from '@/features/more/links/moreSlice';
import { filterReducer } from '@/features/park/filters/filterSlice';
import { openingHoursReducer } from '@/features/park/openingHours/openingHoursSlice';
import { foodReducer } from '@/features/park/places/foodSlice';
import { locationReducer } from '@/features/park/places/locationSlice';
import { rideReducer } from '@/features/park/places/rideSlice';
import { productsReducer } from '@/features/park/products/productsSlice';
import { eventReducer } from '@/features/park/programme/eventSlice';
import { addPassReducer } from '@/features/passes/addPass/addPassSlice';
import { assignCardReducer } from '@/features/passes/assignCard/assignCardSlice';
import { profileSceneReducer } from '@/features/passes/carousel/profileSceneSlice';
import { digitalPackagesReducer } from '@/features/passes/digitalPackages/digitalPackagesSlice';
import { passReducer } from '@/features/passes/records/passSlice';
import { rideTicketsReducer } from '@/features/passes/rideTickets/rideTicketsSlice';
import { ridePhotosReducer } from '@/features/ridephotos/ridePhotosSlice';
import { membershipBasketReducer } from '@/features/seasonCards/basket/membershipBasketSlice';
import { membershipPaymentReducer } from '@/features/seasonCards/payment/membershipPaymentSlice';
import { upgradeBasketReducer } from '@/features/seasonCards/upgrade/upgradeBasketSlice';
import { basketCertaintyReducer } from '@/features/shop/basket/basketCertaintySlice';
import { basketReducer } from '@/features/shop/basket/basketSlice';
import { purchaseReducer } from '@/features/shop/purchase/purchaseSlice';
import { tourpassUpgradeReducer } from '@/features/shop/tourpassUpgrade/tourpassUpgradeSlice';
import { zulGeneralReducer } from '@/features/zul/benefits/zulGeneralSlice';
import { zulNotificationsReducer } from '@/features/zul/benefits/zulNotificationsSlice';
import { zulReducer } from '@/features/zul/benefits/zulSlice';
import { navigationReducer } from '@/navigation/dormant/navigationSlice';
import { inputReducer } from '@/server/forms/inputSlice';
import { mitVeloraModalReducer } from '@/ui/sheets/mitVeloraModalSlice';

/** All slices of the store. */
export const rootReducer = combineReducers({
  addPass: addPassReducer,
  assignCard: assignCardReducer,
  basket: basketReducer,
  basketCertainty: basketCertaintyReducer,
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
