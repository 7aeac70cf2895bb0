import { holdClock } from '@/app/testClock';
import { openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { mainSelector } from '@/core/start/mainSlice';
import { deleteProfileRequest } from '@/features/account/deletion/deletionActions';
import { forgotPasswordRequest } from '@/features/account/login/loginActions';
import {
  createEmailRequest,
  startCreateAccountWithMethodRequest,
} from '@/features/account/signUp/signUpActions';
import { sendBadReview } from '@/features/more/review/reviewActions';
import { facebookLogin } from '@/platform/facebookLogin';

import { startCreateRequest } from './flow/flowActions';

jest.mock('@/platform/facebookLogin');

holdClock();

const ida = { FirstName: 'Ida', LastName: 'Bro', Email: 'ida@velora.test', Password: 'lanterne2' };

test.each([
  ['SignupEmail', createEmailRequest(ida), danishTexts.MailUnclear],
  ['SignupFacebook', startCreateAccountWithMethodRequest('facebook'), danishTexts.SignUpUnclear],
  ['ForgotPassword', forgotPasswordRequest({ Email: ida.Email }), danishTexts.MailUnclear],
  ['DeleteProfile', deleteProfileRequest(), danishTexts.DeletionUnclear],
  ['AddAppReview', sendBadReview('Kortet', () => {}), danishTexts.MessageUnclear],
])('%s: without an answer, the app does not say that it failed', async (path, request, text) => {
  jest.mocked(facebookLogin).mockResolvedValue({ token: 'facebook' });
  const app = await openAs(path === 'DeleteProfile' ? 'anna' : undefined);
  await app.send(startCreateRequest('NORMAL'));
  app.park.moods.add({ path, lose: true });
  await app.send(request);
  await app.advance();
  expect(mainSelector.showErrorModal(app.store.getState())).toMatchObject({
    title: danishTexts.ChangeUnclearTitle,
    text,
  });
});
