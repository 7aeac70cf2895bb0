import type { Action } from '@reduxjs/toolkit';

import { languageInForce, type Language } from '@/core/config/languages';
import { settingsSelector } from '@/core/config/settingsSlice';
import { switchLanguageRequest } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppSelector } from '@/core/store/hooks';

type Dispatch = (action: Action) => unknown;

/** The current language. Components use `useLanguage`, which renders again after a change. */
export const getCurrentLanguage = (): Language => languageInForce(persistentStorage.language.get());

/** Sets the language when the app starts. It stays the same until the visitor changes it. */
export function languageOnStart(): Language {
  const { language, lastLanguage } = persistentStorage;
  const current = getCurrentLanguage();
  // Android may create a new window while the language changes. The change then still has to be stored.
  if (!lastLanguage.get()) lastLanguage.set(current);
  if (!language.get()) language.set(current);
  return current;
}

/**
 * Changes the language of the running app. It is stored only when its texts and lists have arrived
 * (`keepLanguage`), so that an app without a connection can still open in the old language.
 */
export function changeLanguage(language: Language, dispatch: Dispatch) {
  persistentStorage.language.set(language, true);
  dispatch(switchLanguageRequest());
}

/** Whether the language has been changed, but not stored yet. */
export const isLanguageNew = () => getCurrentLanguage() !== persistentStorage.lastLanguage.get();

/** Stores a changed language. */
export function keepLanguage() {
  if (!isLanguageNew()) return;
  const current = getCurrentLanguage();
  persistentStorage.language.set(current);
  persistentStorage.lastLanguage.set(current);
}

/** Takes back a change that has not been stored. Returns whether there was one. */
export function restoreLanguage(): boolean {
  const last = persistentStorage.lastLanguage.get();
  if (!last || !isLanguageNew()) return false;
  persistentStorage.language.set(last);
  return true;
}

/** Reloads the app's data when the language has changed, and returns whether it did. */
export function languageOnForeground(dispatch: Dispatch): boolean {
  if (!isLanguageNew()) return false;
  changeLanguage(getCurrentLanguage(), dispatch);
  return true;
}

export const getLocalizedPerItem = () => 'PR. STK. ';

export const useLanguage = (): Language => useAppSelector(settingsSelector.getAppLanguage);
export const useLocalizedCurrency = () => (useLanguage() === 'da' ? 'kr' : 'DKK');
/** "år " or "yr ", with the space. */
export const useLocalizedYear = () => (useLanguage() === 'da' ? 'år ' : 'yr ');
