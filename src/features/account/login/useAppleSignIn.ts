import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector } from '@/core/store/hooks';
import { appleSignIn } from '@/platform/appleSignIn';

/** Whether to offer Apple's button for login and sign-up. */
export const useAppleSignIn = () =>
  useAppSelector(settingsSelector.getAppleSigninEnabled) || appleSignIn.isForced;
