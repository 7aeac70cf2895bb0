import type { Sent } from '@/server/records/sent';

/** The app settings as the server sends them. */
export type SettingsWire = Sent<{
  Id: string;
  AllowMobilePay: boolean;
  AllowMobilePaySubscription: boolean;
  AppleSigninEnabled: boolean;
  /** "da," or "da,en" */
  ZulEnabledLanguages: string;
  ZulLink: string;
  ShowStalls: boolean;
  RevurozavaLink: string;
  HomeSceneBackgroundImage: string;
  AppDataRefreshMinutes: number;
  DefaultFoodSceneTab: string;
  ProductMaxBuyCountFallback: number;
  MonthlySubscriptionFarewellOfferEnabled: boolean;
  MonthlySubscriptionFarewellOfferKinds: string[];
  EasyTableBookingApiToken: string;
  KillSwitchSettings: Sent<{
    IsVersionClosed: boolean;
    /** The lowest Android API level that the server accepts; 0 for any. */
    TargetAndroidApiVersion: number;
  }>;
}>;
