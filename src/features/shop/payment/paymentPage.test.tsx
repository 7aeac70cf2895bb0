import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { urlOpener } from '@/platform/urlOpener';

import { AppShopPayingWebviewScene } from './AppShopPayingWebviewScene';

type MayLoad = (request: { url: string; isTopFrame: boolean }) => boolean;

let mockMayLoad: MayLoad;

// The phone's version of the page, without the keyboard.
jest.mock('@/platform/PaymentPage', () => jest.requireActual('@/platform/PaymentPage.tsx'));
jest.mock('@/platform/AboveKeyboard', () => ({
  AboveKeyboard: ({ children }: { children: unknown }) => children,
}));
jest.mock('react-native-webview', () => ({
  WebView: ({ onShouldStartLoadWithRequest }: { onShouldStartLoadWithRequest: MayLoad }) => {
    mockMayLoad = onShouldStartLoadWithRequest;
    return null;
  },
}));

holdClock();

const frame = { isTopFrame: false };

test.each([
  ['to the page of any bank', 'https://acs.bank.example/confirm', {}, 'in the page'],
  ['to a bank’s page in a frame', 'about:srcdoc', frame, 'in the page'],
  ['to an insecure page', 'http://acs.bank.example/', {}, 'http://acs.bank.example/'],
  ['to the bank’s app', 'bankid://pay?id=1', {}, 'bankid://pay?id=1'],
  ['from a frame to the bank’s app', 'bankid://pay', frame, 'bankid://pay'],
  [
    'to the bank’s app, in Android’s form',
    'intent://pay?id=1#Intent;package=com.bank;scheme=bankid;end',
    {},
    'bankid://pay?id=1',
  ],
  ['to a file of the phone', 'file:///data/user/0/dk.velora.app/files', {}, 'nowhere'],
  ['to a file, in Android’s form', 'intent://x/y#Intent;scheme=content;end', {}, 'nowhere'],
])('a link %s on a payment page opens in the right place', (_, url, where, expected) => {
  const open = jest.spyOn(urlOpener, 'open').mockResolvedValue();
  const { store, render } = createTestApp();
  store.dispatch(setPaymentUrl('https://pay.example/'));
  render(<AppShopPayingWebviewScene />);
  const isInPage = mockMayLoad({ url, isTopFrame: true, ...where });
  const passedOn = open.mock.calls.map(([address]) => address);
  expect(isInPage ? ['in the page', ...passedOn] : passedOn).toEqual(
    expected === 'nowhere' ? [] : [expected],
  );
});
