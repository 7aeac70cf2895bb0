import { Platform } from 'react-native';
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

const logIn: FacebookLogin = async () => {
  const facebook = facebookSdk();
  if (!facebook) throw new Error('This build has no Facebook login');
  facebook.LoginManager.logOut();
  // Not at the start: builds without Facebook may lack the native code.
  const { getTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  const { granted } = await getTrackingPermissionsAsync();
  const { isCancelled } = await facebook.LoginManager.logInWithPermissions(
    ['public_profile', 'email'],
    granted ? 'enabled' : 'limited',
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
