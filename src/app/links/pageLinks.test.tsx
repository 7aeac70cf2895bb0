import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { AppShopPayingWebviewScene } from '@/features/shop/payment/AppShopPayingWebviewScene';
import { setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { urlOpener } from '@/platform/urlOpener';

import { AppWebViewScene } from './AppWebViewScene';

type MayLoad = (request: { url: string; isTopFrame: boolean }) => boolean;

let mockMayLoad: MayLoad;

// The phone's version of the pages, without the keyboard.
jest.mock('@/platform/PaymentPage', () => jest.requireActual('@/platform/PaymentPage.tsx'));
jest.mock('@/platform/WebPage', () => jest.requireActual('@/platform/WebPage.tsx'));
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

/** Where the link opens: in the page, in another app, or nowhere. */
function follow(url: string, isTopFrame = true) {
  const open = jest.spyOn(urlOpener, 'open').mockResolvedValue();
  if (mockMayLoad({ url, isTopFrame })) return 'in the page';
  // The other app opens after the page has its answer.
  jest.runAllTicks();
  return open.mock.calls[0]?.[0] ?? 'nowhere';
}

test.each([
  ['to the page of any bank', 'https://acs.bank.example/confirm', true, 'in the page'],
  ['to a bank’s page in a frame', 'about:srcdoc', false, 'in the page'],
  ['to an insecure page', 'http://acs.bank.example/', true, 'http://acs.bank.example/'],
  ['to the bank’s app', 'bankid://pay?id=1', true, 'bankid://pay?id=1'],
  ['from a frame to the bank’s app', 'bankid://pay', false, 'bankid://pay'],
  [
    'to the bank’s app, in Android’s form',
    'intent://pay?id=1#Intent;package=com.bank;scheme=bankid;end',
    true,
    'bankid://pay?id=1',
  ],
  ['to a file of the phone', 'file:///data/user/0/dk.velora.app/files', true, 'nowhere'],
  ['to a file, in Android’s form', 'intent://x/y#Intent;scheme=content;end', true, 'nowhere'],
])('a link %s on a payment page opens in the right place', (_, url, isTopFrame, expected) => {
  const { store, render } = createTestApp();
  store.dispatch(setPaymentUrl('https://pay.example/'));
  render(<AppShopPayingWebviewScene />);
  expect(follow(url, isTopFrame)).toBe(expected);
});

test('a mail address on a page inside the app opens the mail app', () => {
  const params = { url: 'https://velora.example/kontakt' };
  createTestApp().render(
    <AppWebViewScene route={{ key: '1', name: 'IN_APP_WEB_VIEW_SCENE', params }} />,
  );
  expect(follow('https://velora.example/presse')).toBe('in the page');
  expect(follow('mailto:info@velora.example')).toBe('mailto:info@velora.example');
});
