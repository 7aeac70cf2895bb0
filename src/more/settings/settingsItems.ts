import type { Action } from '@reduxjs/toolkit';

import { isDev, isProduction } from '../../core/config/buildConfig';
import type { Language } from '../../core/language/languages';
import { changeLanguage, getCurrentLanguage } from '../../core/language/languageService';
import type { TextId } from '../../core/language/textIds';
import { switchEnvironmentRequest } from '../../core/start/loadingActions';
import { persistentStorage as storage } from '../../core/storage/persistentStorage';
import type { StorageEntry } from '../../core/storage/storageCache';

type Dispatch = (action: Action) => unknown;

type Common = {
  titleId: TextId;
  /** Shown in the builds for testers and visitors too. */
  showInProduction: boolean;
};

/** A value out of a few. */
export type Choice = Common & {
  kind: 'choice';
  headerTitleId: TextId;
  options: readonly { titleId: TextId; value: string }[];
  get: () => string;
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
  showInProduction: true,
  options: [option('SettingDanish', 'da'), option('SettingEnglish', 'en')],
  get: getCurrentLanguage,
  set: (value, dispatch) => changeLanguage(value as Language, dispatch),
};

const environment: Choice = {
  kind: 'choice',
  titleId: 'SettingEnvironment',
  headerTitleId: 'SettingsEnvironmentSelectHeaderTitle',
  showInProduction: !isProduction(),
  options: [
    // Then the two addresses below count.
    ...(isDev() ? [option('SettingEnvironmentNone', '')] : []),
    option('SettingEnvironmentTest', 'test'),
    option('SettingEnvironmentQA', 'qa'),
    option('SettingEnvironmentAdmin', 'admin'),
    option('SettingEnvironmentProd', 'prod'),
  ],
  get: () => storage.environment.get() ?? '',
  set: (value, dispatch) => {
    void storage.environment.set(value);
    dispatch(switchEnvironmentRequest());
  },
};

const row =
  <Kind extends 'switch' | 'text' | 'copy', Entry>(kind: Kind) =>
  (titleId: TextId, entry: Entry, showInProduction = false) => ({
    kind,
    titleId,
    entry,
    showInProduction,
  });

const toggle = row<'switch', StorageEntry<boolean>>('switch');
const text = row<'text', StorageEntry<string | null>>('text');
const copy = row<'copy', StorageEntry<string | null>>('copy');

/** For testers, but not for visitors. */
const tested = !isProduction();

/** Every setting that a screen can change, in the order in which they are shown. */
export const settingsItems = {
  language,
  environment,
  serverUrl: text('SettingServerUrl', storage.serverUrl),
  cardServerUrl: text('SettingCardServerUrl', storage.cardServerUrl),
  reloadOnStartup: toggle('SettingReloadOnStartup', storage.reloadOnStartup),
  disableDataSync: toggle('SettingDisableDataSync', storage.disableDataSync),
  useFakeDataSyncTimestamp: toggle(
    'SettingUseFakeDataSyncTimestamp',
    storage.useFakeDataSyncTimestamp,
  ),
  useFakeProgramTimestamp: toggle(
    'SettingUseFakeProgramTimestamp',
    storage.useFakeProgramTimestamp,
  ),
  useFakeLocation: toggle('SettingUseFakeLocation', storage.useFakeLocation, tested),
  resetEvents: toggle('SettingResetEvents', storage.resetEvents),
  toggleSceneName: toggle('SettingToggleSceneName', storage.showSceneName, tested),
  toggleClipboardVisualID: toggle('SettingToggleClipboard', storage.toggleClipboard, tested),
  copyPushTokenToClipboard: copy(
    'SettingCopyPushTokenToClipboard',
    storage.pushNotificationToken,
    tested,
  ),
} satisfies Record<string, Setting>;

/** Developers see them all. */
export const shownSettings = (): Setting[] =>
  Object.values(settingsItems).filter((setting) => isDev() || setting.showInProduction);
