import { getDeviceHeight, smallDevice } from '@/core/config/buildConfig';

/** Small phones get a lower top, so that the whole stack of cards is visible below it. */
export const isCompact = smallDevice || getDeviceHeight() < 700;
