import { isIos } from '@/core/config/buildConfig';
import type { AppSettings } from '@/core/config/settingsSlice';
import type { SettingsWire } from '@/core/config/settingsWire';
import { deviceFacts } from '@/platform/deviceFacts';
import { assembleData, type DataAnswer } from '@/server/cache/assembleData';

/** The phone's own sign-in exists from iOS 13 on. */
const hasAppleSignin = () => isIos() && parseInt(deviceFacts.systemVersion, 10) >= 13;

const toSettings = (record: AppSettings & { id: string }, wire: SettingsWire) => ({
  ...record,
  allowMobilePay: wire.AllowMobilePay,
  allowMobilePaySubscription: wire.AllowMobilePaySubscription,
  appleSigninEnabled: wire.AppleSigninEnabled === true && hasAppleSignin(),
  zulEnabledLanguages: wire.ZulEnabledLanguages,
  zulLink: wire.ZulLink,
  showStalls: wire.ShowStalls,
  RevurozavaLink: wire.RevurozavaLink,
  homeSceneBackgroundImage: wire.HomeSceneBackgroundImage,
  appSettingsRefreshMinutes: wire.AppDataRefreshMinutes ?? 15,
  defaultFoodSceneTab: wire.DefaultFoodSceneTab,
  productMaxBuyCountFallback: wire.ProductMaxBuyCountFallback,
  monthlySubscriptionFarewellOfferEnabled: wire.MonthlySubscriptionFarewellOfferEnabled,
  monthlySubscriptionFarewellOfferKinds: [...(wire.MonthlySubscriptionFarewellOfferKinds ?? [])],
  easyTableBookingApiToken: wire.EasyTableBookingApiToken,
});

/** Every record is a new one: settings have no life of their own on the phone. */
export const assembleSettings = (answer: DataAnswer<SettingsWire>) =>
  assembleData(answer, [], toSettings);
