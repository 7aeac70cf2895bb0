import { isIos } from '@/core/config/buildConfig';
import { settingsSelector } from '@/core/config/settingsSlice';
import { useAppSelector } from '@/core/store/hooks';
import { appleSignIn } from '@/platform/appleSignIn';
import { deviceFacts } from '@/platform/deviceFacts';

/** Needs iOS 13. */
const isOnPhone = () => isIos() && parseInt(deviceFacts.systemVersion, 10) >= 13;

/**
 * Whether to offer Apple's button for login and sign-up. `elsewhere` means that members may have
 * signed up with it on another phone, and need another way to log in on this one.
 */
export function useAppleSignIn(): 'here' | 'elsewhere' | false {
  const isEnabled = useAppSelector(settingsSelector.getAppleSigninEnabled);
  if (appleSignIn.isForced) return 'here';
  return Boolean(isEnabled) && (isOnPhone() ? 'here' : 'elsewhere');
}
