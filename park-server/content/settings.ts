import type { SettingsWire } from '../../src/server/cache/settingsWire';

import { contentId } from './contentId';

/** The app's token for the booking service. */
export const TABLE_BOOKING_TOKEN = 'tables-for-development';

/** The app settings. */
export const settings = (): SettingsWire[] => [
  {
    Id: contentId('settings'),
    AllowMobilePay: true,
    AllowMobilePaySubscription: true,
    AppleSigninEnabled: true,
    ZulEnabledLanguages: 'da,',
    ZulLink: '',
    ShowStalls: true,
    RevurozavaLink: '',
    HomeSceneBackgroundImage: '/media/home.jpg',
    AppDataRefreshMinutes: 15,
    DefaultFoodSceneTab: 'all',
    ProductMaxBuyCountFallback: 30,
    MonthlySubscriptionFarewellOfferEnabled: true,
    MonthlySubscriptionFarewellOfferKinds: ['MDK'],
    EasyTableBookingApiToken: TABLE_BOOKING_TOKEN,
    KillSwitchSettings: { IsVersionClosed: false, TargetAndroidApiVersion: 0 },
  },
];
