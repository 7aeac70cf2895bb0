import type { Action } from '@reduxjs/toolkit';

import { isDev, isProduction } from '@/core/config/buildConfig';
import { languageInForce, type Language } from '@/core/config/languages';
import { changeLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { switchEnvironmentRequest } from '@/core/start/loadingActions';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';

type Dispatch = (action: Action) => unknown;

/** Who can see a setting. Testers also see the settings for visitors, and developers see all. */
type Audience = 'visitors' | 'testers' | 'developers';

type Common = { titleId: TextId; audience: Audience };

/** A setting with a few fixed values. */
export type Choice = Common & {
  kind: 'choice';
  headerTitleId: TextId;
  options: readonly { titleId: TextId; value: string }[];
  entry: StorageEntry<string | null>;
  /** The value that applies, also if none is stored. */
  toValue: (stored: string | null) => string;
  set: (value: string, dispatch: Dispatch) => void;
};

export type Setting =
  | Choice
  | (Common & { kind: 'switch'; entry: StorageEntry<boolean> })
  | (Common & { kind: 'text' | 'copy'; entry: StorageEntry<string | null> });

const option = (titleId: TextId, value: string) => ({ titleId, value });

const language: Choice = {
  kind: 'choice',
  titleId: 'SettingLanguage',
  headerTitleId: 'SettingsLangaugeSelectHeaderTitle',
  audience: 'visitors',
  options: [option('SettingDanish', 'da'), option('SettingEnglish', 'en')],
  entry: storage.language,
  toValue: languageInForce,
  set: (value, dispatch) => changeLanguage(value as Language, dispatch),
};

const environment: Choice = {
  kind: 'choice',
  titleId: 'SettingEnvironment',
  headerTitleId: 'SettingsEnvironmentSelectHeaderTitle',
  audience: 'testers',
  options: [
    // Uses the two addresses below.
    ...(isDev() ? [option('SettingEnvironmentNone', '')] : []),
    option('SettingEnvironmentTest', 'test'),
    option('SettingEnvironmentQA', 'qa'),
    option('SettingEnvironmentAdmin', 'admin'),
    option('SettingEnvironmentProd', 'prod'),
  ],
  entry: storage.environment,
  toValue: (stored) => stored ?? '',
  set: (value, dispatch) => {
    storage.environment.set(value);
    dispatch(switchEnvironmentRequest());
  },
};

const toggle = (titleId: TextId, entry: StorageEntry<boolean>, audience: Audience): Setting => ({
  kind: 'switch',
  titleId,
  entry,
  audience,
});

/** All settings on the screen, in the order shown. */
export const settingsItems = {
  language,
  environment,
  serverUrl: {
    kind: 'text',
    titleId: 'SettingServerUrl',
    entry: storage.serverUrl,
    audience: 'developers',
  },
  cardServerUrl: {
    kind: 'text',
    titleId: 'SettingCardServerUrl',
    entry: storage.cardServerUrl,
    audience: 'developers',
  },
  reloadOnStartup: toggle('SettingReloadOnStartup', storage.reloadOnStartup, 'developers'),
  disableDataSync: toggle('SettingDisableDataSync', storage.disableDataSync, 'developers'),
  useFakeDataSyncTimestamp: toggle(
    'SettingUseFakeDataSyncTimestamp',
    storage.useFakeDataSyncTimestamp,
    'developers',
  ),
  useFakeProgramTimestamp: toggle(
    'SettingUseFakeProgramTimestamp',
    storage.useFakeProgramTimestamp,
    'developers',
  ),
  useFakeLocation: toggle('SettingUseFakeLocation', storage.useFakeLocation, 'testers'),
  resetEvents: toggle('SettingResetEvents', storage.resetEvents, 'developers'),
  toggleSceneName: toggle('SettingToggleSceneName', storage.showSceneName, 'testers'),
  toggleClipboardVisualID: toggle('SettingToggleClipboard', storage.toggleClipboard, 'testers'),
  copyPushTokenToClipboard: {
    kind: 'copy',
    titleId: 'SettingCopyPushTokenToClipboard',
    entry: storage.pushNotificationToken,
    audience: 'testers',
  },
} satisfies Record<string, Setting>;

/** The settings to show in this build. */
export function shownSettings(): Setting[] {
  const hidden: Audience[] = isDev() ? [] : ['developers'];
  if (isProduction()) hidden.push('testers');
  return Object.values(settingsItems).filter(({ audience }) => !hidden.includes(audience));
}
