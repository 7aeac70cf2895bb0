import { AppState, Platform } from 'react-native';
import type * as FacebookSdk from 'react-native-fbsdk-next';

import { crashReporting } from './crashReporting';
import type { FacebookLogin } from './facebookLogin.types';
import { facebookSdk } from './facebookSdk';

async function readToken({ AccessToken, AuthenticationToken }: typeof FacebookSdk) {
  if (Platform.OS === 'ios') {
    const token = await AuthenticationToken.getAuthenticationTokenIOS();
    return { token: token?.authenticationToken, isLimitedLogin: true };
  }
  const token = await AccessToken.getCurrentAccessToken();
  return { token: token?.accessToken, isLimitedLogin: false };
}

const ANSWER_AFTER_RETURN_MS = 5000;

/**
 * Android may lose the answer, for example when it closes the app's window meanwhile. If there is none
 * some seconds after the visitor has come back, the login counts as cancelled. On iPhones the app is
 * also active while Facebook's page is open.
 */
async function waitForAnswer<Answer>(answer: Promise<Answer>) {
  if (Platform.OS !== 'android') return answer;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const noAnswer = new Promise<{ isCancelled: true }>((resolve) => {
    const listener = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state !== 'active') return;
      timer = setTimeout(() => resolve({ isCancelled: true }), ANSWER_AFTER_RETURN_MS);
    });
    stop = () => listener.remove();
  });
  try {
    return await Promise.race([answer, noAnswer]);
  } finally {
    clearTimeout(timer);
    stop();
  }
}

const logIn: FacebookLogin = async () => {
  const facebook = facebookSdk();
  if (!facebook) throw new Error('This build has no Facebook login');
  facebook.LoginManager.logOut();
  // Not at the start: builds without Facebook may lack the native code.
  const { getTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  const { granted } = await getTrackingPermissionsAsync();
  const { isCancelled } = await waitForAnswer(
    facebook.LoginManager.logInWithPermissions(
      ['public_profile', 'email'],
      granted ? 'enabled' : 'limited',
    ),
  );
  if (isCancelled) return { token: '' };
  const { token, isLimitedLogin } = await readToken(facebook);
  if (!token) throw new Error('Facebook gave no token');
  return { token, isLimitedLogin };
};

export const facebookLogin: FacebookLogin = () =>
  logIn().catch((error: unknown) => {
    crashReporting.recordError(error, 'Facebook login');
    throw error;
  });
