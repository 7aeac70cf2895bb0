import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { trackEvent } from '@/engagement/tracking/facebookServices';
import { consentPlatform } from '@/platform/consentPlatform';
import { consentServices } from '@/platform/consentServices';
import { recordedCalls } from '@/platform/recordedCalls';

import { trackingConsentService } from './trackingConsentService';

const { facebook, adobe } = consentServices;
const given = (templateId: string, status = true) => ({ templateId, status });

beforeEach(() => void createTestApp());

const sent = () => recordedCalls.splice(0).map(({ name, args }) => [name, ...args].join(' '));

test('the first start asks, and an unknown service does not stop the others', async () => {
  const collect = { shouldCollectConsent: true };
  jest.spyOn(consentPlatform, 'getStatus').mockResolvedValue(collect);
  const answers = [given('new'), given(facebook), given(adobe, false)];
  jest.spyOn(consentPlatform, 'showFirstLayer').mockResolvedValue(answers);
  await trackingConsentService.shouldShowConsent();
  expect(sent()).toEqual([
    'crashReporting.log Usercentrics service was not caught: new',
    'adobe.allow false',
    'facebook.allow true',
  ]);
});

test('a visitor who has answered in one window of the app is not asked in the next one', async () => {
  const answered = { shouldCollectConsent: false, consents: [] };
  jest
    .spyOn(consentPlatform, 'getStatus')
    .mockResolvedValueOnce({ shouldCollectConsent: true })
    .mockResolvedValue(answered);
  const ask = jest.spyOn(consentPlatform, 'showFirstLayer');
  await trackingConsentService.shouldShowConsent();
  expect(ask).not.toHaveBeenCalled();
});

test('Facebook gets no events after its consent is withdrawn', async () => {
  const kept = { shouldCollectConsent: false, consents: [given(facebook)] };
  jest.spyOn(consentPlatform, 'getStatus').mockResolvedValue(kept);
  const ask = jest.spyOn(consentPlatform, 'showFirstLayer');
  await trackingConsentService.shouldShowConsent();
  trackEvent('Home');
  expect(ask).not.toHaveBeenCalled();
  expect(sent()).toEqual(['facebook.allow true', 'facebook.logEvent Home']);

  jest.spyOn(consentPlatform, 'showSecondLayer').mockResolvedValue([given(facebook, false)]);
  await trackingConsentService.showConsentOverlay();
  trackEvent('Home');
  expect(sent()).toEqual(['facebook.allow false']);
});

test.each([
  ['had allowed it before', true, ['facebook.allow false']],
  ['never allowed it', false, []],
])('asked again, a visitor who %s refuses Facebook', async (_, wasAllowed, told) => {
  persistentStorage.isFacebookSDKConsentEnabled.set(wasAllowed);
  jest.spyOn(consentPlatform, 'getStatus').mockResolvedValue({ shouldCollectConsent: true });
  jest.spyOn(consentPlatform, 'showFirstLayer').mockResolvedValue([given(facebook, false)]);
  await trackingConsentService.shouldShowConsent();
  expect(sent()).toEqual(told);
});

test('when the consent service does not answer, nothing opens and nothing is allowed', async () => {
  jest.spyOn(consentPlatform, 'getStatus').mockRejectedValue(new Error('offline'));
  const open = jest.spyOn(consentPlatform, 'showSecondLayer');
  await trackingConsentService.shouldShowConsent();
  await trackingConsentService.showConsentOverlay();
  expect(open).not.toHaveBeenCalled();
  expect(sent().filter((call) => call.includes('allow'))).toEqual([]);
});

test('the choices open when the connection is back after a first start without one', async () => {
  const status = jest.spyOn(consentPlatform, 'getStatus').mockRejectedValue(new Error('offline'));
  await trackingConsentService.shouldShowConsent();
  // The SDK goes on reporting its first failure until it is configured again.
  jest.spyOn(consentPlatform, 'configure').mockImplementation(() => {
    status.mockResolvedValue({ shouldCollectConsent: true });
  });
  jest.spyOn(consentPlatform, 'showSecondLayer').mockResolvedValue([given(adobe)]);
  await trackingConsentService.showConsentOverlay();
  expect(sent()).toContain('adobe.allow true');
});
