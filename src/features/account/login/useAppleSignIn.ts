import { useAppSelector } from '../../core/app/hooks';
import { settingsSelector } from '../../core/config/settingsSlice';
import { appleSignIn } from '../../platform/appleSignIn';

/** Whether login and sign-up offer Apple's button. */
export const useAppleSignIn = () =>
  useAppSelector(settingsSelector.getAppleSigninEnabled) || appleSignIn.isForced;
