import { isIos } from '@/core/config/buildConfig';
import type { AppSettings } from '@/core/config/settingsSlice';
import { deviceFacts } from '@/platform/deviceFacts';
import { assembleInOrder } from '@/server/cache/assembleData';
import type { SettingsWire } from '@/server/cache/settingsWire';
import { flag, id, number, recordOf, text, texts } from '@/server/records/readers';

/** Sign in with Apple needs iOS 13. */
const hasAppleSignin = () => isIos() && parseInt(deviceFacts.systemVersion, 10) >= 13;

export const readSettings = recordOf<SettingsWire>()({
  allowMobilePay: flag('AllowMobilePay'),
  allowMobilePaySubscription: flag('AllowMobilePaySubscription'),
  appleSigninEnabled: {
    name: 'AppleSigninEnabled',
    read: (value: unknown) => value === true && hasAppleSignin(),
  },
  zulEnabledLanguages: text('ZulEnabledLanguages'),
  zulLink: text('ZulLink'),
  showStalls: flag('ShowStalls'),
  RevurozavaLink: text('RevurozavaLink'),
  homeSceneBackgroundImage: text('HomeSceneBackgroundImage'),
  appSettingsRefreshMinutes: number('AppDataRefreshMinutes', 15),
  defaultFoodSceneTab: text('DefaultFoodSceneTab'),
  productMaxBuyCountFallback: number('ProductMaxBuyCountFallback', 30),
  monthlySubscriptionFarewellOfferEnabled: flag('MonthlySubscriptionFarewellOfferEnabled'),
  monthlySubscriptionFarewellOfferKinds: texts('MonthlySubscriptionFarewellOfferKinds'),
  easyTableBookingApiToken: text('EasyTableBookingApiToken'),
}) satisfies (wire: SettingsWire) => AppSettings;

const readRecord = recordOf<SettingsWire>()({ id: id('Id') });

/** Creates new records each time, because settings have no fields that exist only on the phone. */
export const assembleSettings = assembleInOrder((wire: SettingsWire) => ({
  ...readRecord(wire),
  ...readSettings(wire),
}));
