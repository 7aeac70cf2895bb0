import { createTestApp } from '@/app/testApp';

import { displayPrice } from './displayPrice';
import { findProductPrice, type ShopPrice } from './shopPrices';

test.each([
  ['da', 149, '149 kr.'],
  ['da', 149.5, '149,50 kr.'],
  ['da', 1250.75, '1250,75 kr.'],
  ['en', 99.9, '99.90 kr.'],
  ['en', 100, '100 kr.'],
  ['da', null, '0 kr.'],
] as const)('in "%s" %d reads %s', (language, price, text) => {
  const labels = { BasketPriceLabel: '{placeholder.price} kr.' };
  const { getText } = createTestApp({ language, labels });
  expect(displayPrice(getText, price)).toBe(text);
});

test.each([
  ['the buyer’s own price wins', 80, 100, 80],
  ['a price of 0 is none', 0, 100, 100],
  ['two of them are none either', 0, 0, null],
])('%s', (_, own, base, price) => {
  const priced = (priceWithDiscount: number): ShopPrice[] => [
    { id: '1', productId: '{A}', priceWithDiscount },
  ];
  expect(findProductPrice('{A}', priced(base), priced(own))).toBe(price);
});
