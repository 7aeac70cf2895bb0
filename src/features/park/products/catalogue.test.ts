import {
  assembleShopCarousel,
  assembleShopCategories,
  assembleShopCategoryLink,
  assembleShopUpsellRules,
} from './assembleCategories';
import {
  assembleShopMenuItems,
  assembleShopMenuMemberships,
  assembleShopMenuProducts,
} from './assembleProducts';

const Id = '{A}';
const junePark = '/Date(1780264800000)/';

const first = <Wire, Item>(assemble: (answer: never, stored: never[]) => Item[], wire: Wire) =>
  assemble({ Data: [{ Id, ...wire }], LastUpdatedUtc: '' } as never, [])[0];

test.each([
  [
    'a day of the park is that day in UTC too, and what cannot be read is left out',
    first(assembleShopMenuProducts, {
      RedeemableDates: [junePark, 'soon'],
      CutoffDates: [junePark],
    }),
    { redeemableDates: [Date.parse('2026-06-01T00:00Z')], cutOffDates: ['2026-06-01'] },
  ],
  ['a product without days', first(assembleShopMenuProducts, {}), { redeemableDates: [] }],
  [
    'a season card keeps its days as they are',
    first(assembleShopMenuMemberships, { RedeemableDates: [junePark] }),
    { redeemableDates: [1780264800000] },
  ],
  ['a season card without days', first(assembleShopMenuMemberships, {}), { redeemableDates: [] }],
  [
    'ids of menu items',
    first(assembleShopMenuItems, { ProductId: '{ab-1}' }),
    { productId: '{AB-1}' },
  ],
  [
    'a row with its own link has no categories',
    first(assembleShopCategoryLink, { CategoryLink: 'app:1', CategoryIds: ['{C}'] }),
    { categoryLink: 'app:1', categoryIds: undefined },
  ],
  ['any other line', first(assembleShopCategoryLink, {}), { categoryIds: [] }],
  [
    'a tile with a link is no page',
    first(assembleShopCarousel, { TileLink: 'app:801', ProductTitle: 'Kakao' }),
    { tileLink: 'app:801', productTitle: undefined },
  ],
  [
    'a related category without days',
    first(assembleShopCategories, { RelatedCategory: { RelatedCategoryId: '{B}' } }),
    { relatedCategory: { categoryId: '{B}', specificDates: [] } },
  ],
  [
    'dates of an offer that cannot be read',
    first(assembleShopUpsellRules, { Periods: [{ OpeningHoursValidFrom: 'soon' }] }),
    { periods: [{ openingHourList: [] }] },
  ],
])('%s', (_, record, expected) => {
  expect({ productTitle: undefined, categoryIds: undefined, ...record }).toMatchObject({
    id: Id,
    ...expected,
  });
});
