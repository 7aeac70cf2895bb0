import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector } from '@/core/store/hooks';
import { appleSignIn } from '@/platform/appleSignIn';

/** Whether login and sign-up offer Apple's button. */
export const useAppleSignIn = () =>
  useAppSelector(settingsSelector.getAppleSigninEnabled) || appleSignIn.isForced;
