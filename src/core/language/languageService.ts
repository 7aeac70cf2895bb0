import type { Action } from '@reduxjs/toolkit';

import { languageInForce, type Language } from '@/core/config/languages';
import { settingsSelector } from '@/core/config/settingsSlice';
import { switchLanguageRequest } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppSelector } from '@/core/store/hooks';

type Dispatch = (action: Action) => unknown;

/** The language in force, for any code at any time; screens draw again with `useLanguage`. */
export const getCurrentLanguage = (): Language => languageInForce(persistentStorage.language.get());

/** Chooses the language of this run. That of the first start stays until the visitor changes it. */
export function languageOnStart(): Language {
  const current = getCurrentLanguage();
  persistentStorage.lastLanguage.set(current);
  if (!persistentStorage.language.get()) persistentStorage.language.set(current);
  return current;
}

export function changeLanguage(language: Language, dispatch: Dispatch) {
  persistentStorage.language.set(language);
  persistentStorage.lastLanguage.set(language);
  dispatch(switchLanguageRequest());
}

/** True when the language has to change, and is being changed. */
export function languageOnForeground(dispatch: Dispatch): boolean {
  const current = getCurrentLanguage();
  if (current === persistentStorage.lastLanguage.get()) return false;
  changeLanguage(current, dispatch);
  return true;
}

const currency = (language: Language) => (language === 'da' ? 'kr' : 'DKK');

/** "120 kr" or "120 DKK"; the amount stands as it is. */
export const getLocalizedPrice = (amount: number | string) =>
  `${amount} ${currency(getCurrentLanguage())}`;

export const getLocalizedPerItem = () => 'PR. STK. ';

export const useLanguage = (): Language => useAppSelector(settingsSelector.getAppLanguage);
export const useLocalizedCurrency = () => currency(useLanguage());
/** With its blank: "år " or "yr ". */
export const useLocalizedYear = () => (useLanguage() === 'da' ? 'år ' : 'yr ');
