import type { AppSettings } from '@/core/config/settingsSlice';
import { assembleInOrder } from '@/server/cache/assembleData';
import type { SettingsWire } from '@/server/cache/settingsWire';
import { flag, id, number, recordOf, text, texts } from '@/server/records/readers';

export const readSettings = recordOf<SettingsWire>()({
  allowMobilePay: flag('AllowMobilePay'),
  allowMobilePaySubscription: flag('AllowMobilePaySubscription'),
  appleSigninEnabled: flag('AppleSigninEnabled'),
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
