import { createGetText } from '@/core/language/getText';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';

import { assembleCardRows } from './assembleCardRows';

const visa = { typeName: 'Visa', maskedPan: '**** 4321' };
const mobilePay = { typeName: 'MobilePay' };

const texts = { BOOL_NO: 'Nej', PassDetailsExpiryDateOngoing: 'Fornyes' };

type Pass = Omit<CardCarouselItem['pass'], 'details'> & {
  details: Partial<CardCarouselItem['pass']['details']>;
};

/** The rows after the holder's name, as "title: value: action". */
function read({ details = {}, email = 'ida@velora.test', ...pass }: Partial<Pass>) {
  const card = { email, pass: { firstName: 'Ida', details, ...pass } } as CardCarouselItem;
  const paymentMethod = (pass.paymentMethodId ? mobilePay : visa) as never;
  const context = { getText: createGetText(texts), email: 'ida@velora.test', paymentMethod };
  return assembleCardRows(card, context)
    .slice(1)
    .map(({ title, value, recommendedAction }) =>
      [title.replace(/\[|\]|MitVeloraSettingsLabel|PassDetails/g, ''), value, recommendedAction]
        .filter((part) => part !== undefined)
        .join(': '),
    );
}

const birthday = { year: 2009, month: 3, date: 1 };

test.each<[string, Partial<Pass>, string[]]>([
  ['the member’s own hidden birthday', { birthday }, ['Birthday: -']],
  ['the hidden birthday of another person', { birthday, email: 'bo@velora.test' }, ['Birthday: *']],
  ['a known birthday', { birthday, details: { showBirthDate: true } }, ['Birthday: 01-03-09']],
  [
    'a birthday that the user must add',
    { birthday, details: { showBirthDate: true, recommendedActionFunctional: [2] } },
    ['Birthday: xx-xx-xxxx: 2'],
  ],
  ['an expired card', { isExpired: true }, ['Birthday: -', 'Status: Udløbet']],
  [
    'an expired card whose payment failed',
    { isExpired: true, details: { recommendedActionFunctional: [1] } },
    ['Birthday: -', 'PaymentType: : 1'],
  ],
  [
    'a card paid by MobilePay, which has no number',
    { paymentMethodId: 'mobile-pay', details: { showPaymentType: true } },
    ['Birthday: -', 'PaymentMethod: MobilePay'],
  ],
  [
    'a subscription',
    {
      details: {
        showPaymentType: true,
        statusString: 'Aktiv',
        showNextPaymentDate: true,
        nextPaymentString: '1. maj',
        showExpiryDate: true,
        showExpiryDateOngoing: true,
        showImageStatus: true,
        recommendedActionFunctional: [0],
      },
    },
    [
      'Birthday: -',
      'PaymentType: Aktiv',
      'PaymentMethod: Visa **** 4321',
      'NextPayment: 1. maj',
      'ExpiryDate: Fornyes',
      'HasPhoto: Nej: 0',
    ],
  ],
])('the page of a card shows %s', (_, pass, expected) => {
  persistentStorage.language.set('da', true);
  expect(read(pass)).toEqual(expected);
});
