import { takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';

import { buyRidePhoto } from './buyRidePhoto';

export const buyRidePhotoSagas: SagaGroup = () => [
  takeLeading(
    'HANDLE_RIDE_PHOTOS_BUILD_BASKET',
    showSpinner(catchErrorAndAlert(buyRidePhoto, 'Failed to build ride photo basket')),
  ),
];
