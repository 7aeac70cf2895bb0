import type { SettingsWire } from '../../src/core/config/settingsWire';

import { contentId } from './contentId';

/** What the app shows to the service that books tables. */
export const TABLE_BOOKING_TOKEN = 'tables-for-development';

/** The one record of switches that the app reads. */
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
    MonthlySubscriptionFarewellOfferEnabled: false,
    MonthlySubscriptionFarewellOfferKinds: [],
    EasyTableBookingApiToken: TABLE_BOOKING_TOKEN,
    KillSwitchSettings: { IsVersionClosed: false, TargetAndroidApiVersion: 0 },
  },
];
