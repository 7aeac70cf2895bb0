import { combineReducers } from '@reduxjs/toolkit';

import { mitVeloraReducer } from '../../account/mitVeloraSlice';
import { permissionsDataReducer } from '../../account/permissions/permissionsDataSlice';
import { trackingReducer } from '../../engagement/tracking/trackingSlice';
import { frontpageDiamondReducer } from '../../home/frontPage/frontpageDiamondSlice';
import { homeReducer } from '../../home/frontPage/homeSlice';
import { openingHoursReducer } from '../../home/openingHours/openingHoursSlice';
import { eventReducer } from '../../home/programme/eventSlice';
import { navigationReducer } from '../../navigation/scenes/navigationSlice';
import { inputReducer } from '../../server/forms/inputSlice';
import { mitVeloraModalReducer } from '../../ui/sheets/mitVeloraModalSlice';
import { settingsReducer } from '../config/settingsSlice';
import { textReducer } from '../language/textSlice';
import { spinnersReducer } from '../sagas/spinnersSlice';
import { mainReducer } from '../start/mainSlice';

/** Keeps a slice's place in the tree until its feature moves in. */
const vacant = (state: Readonly<Record<string, never>> = {}) => state;

/** The whole shared state: 40 slices, each changed only by its own reducer. */
export const rootReducer = combineReducers({
  addPass: vacant,
  assignCard: vacant,
  basket: vacant,
  bottomSheetHandleFilter: vacant,
  categoryToShow: vacant,
  digitalPackages: vacant,
  event: eventReducer,
  filter: vacant,
  food: vacant,
  frontpageDiamonds: frontpageDiamondReducer,
  home: homeReducer,
  input: inputReducer,
  location: vacant,
  zul: vacant,
  zulGeneral: vacant,
  zulNotifications: vacant,
  main: mainReducer,
  membershipBasket: vacant,
  membershipPayment: vacant,
  mitVelora: mitVeloraReducer,
  mitVeloraModal: mitVeloraModalReducer,
  moreScene: vacant,
  navigation: navigationReducer,
  openingHours: openingHoursReducer,
  pass: vacant,
  passOverlay: vacant,
  permissionsData: permissionsDataReducer,
  products: vacant,
  profileScene: vacant,
  purchase: vacant,
  ride: vacant,
  ridePhotos: vacant,
  rideTickets: vacant,
  settings: settingsReducer,
  spinners: spinnersReducer,
  tableBooking: vacant,
  text: textReducer,
  tourpassUpgrade: vacant,
  tracking: trackingReducer,
  upgradeBasket: vacant,
});

export type AppState = ReturnType<typeof rootReducer>;
