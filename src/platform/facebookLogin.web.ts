import type { FacebookLogin } from './facebookLogin.types';
import { askForAccount } from './standInDialog.web';

export const facebookLogin: FacebookLogin = async () => {
  const answer = await askForAccount('Facebook');
  if (answer === 'fail') throw new Error('Facebook failed');
  return { token: answer === 'cancel' ? '' : answer, isLimitedLogin: false };
};
