import { fireEvent, screen } from '@testing-library/react';

import { holdClock } from '@/app/testClock';
import {
  ShopCategoryLinksLinkType,
  type ShopCategoryLink,
} from '@/features/park/products/assembleCategories';
import { setShopCarousel, setShopCategoryLinks } from '@/features/park/products/productsSlice';
import { createTestShop } from '@/features/shop/testShop';

import { ShopProductsScene } from './ShopProductsScene';

holdClock();

const { Memberships, SimpleLink } = ShopCategoryLinksLinkType;

const line = (title: string, fields: Partial<ShopCategoryLink> = {}): ShopCategoryLink => ({
  id: title,
  title,
  groupTitle: 'Billetter',
  ...fields,
});

test('the front groups its lines, and shows the lowest price behind each', async () => {
  const shop = await createTestShop();
  shop.render(<ShopProductsScene />);
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual([
    'Billetter og årskort',
    'BILLETTER',
    'ÅRSKORT',
    'SKOLER, FIRMAER OG ANDRE STORE SELSKABER',
    'MERE TIL DIN DAG',
  ]);
  const texts = screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect(texts[0]).toMatch(/ENTRÉ.*160 KR\./);
});

test('a line without a group is not shown, nor a carousel without tiles', async () => {
  const shop = await createTestShop();
  shop.store.dispatch(setShopCarousel([]));
  shop.store.dispatch(setShopCategoryLinks([line('A'), line('B', { groupTitle: '' })]));
  shop.render(<ShopProductsScene />);
  expect(screen.getAllByRole('heading')).toHaveLength(2);
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test.each([
  ['its categories', {}, { type: 'APP_LINK_REQUEST', config: { key: 'SHOP_CATEGORY_SCENE' } }],
  [
    'its link',
    { linkType: SimpleLink, categoryLink: 'app:801|{R}' },
    { type: 'RAW_LINK_REQUEST', url: 'app:801|{R}' },
  ],
  [
    'the season cards, also with a link',
    { linkType: Memberships, categoryLink: 'app:1' },
    { type: 'INIT_MEMBERSHIP_SHOP_REQUEST', shopCategoryId: 'A', shopCategoryTitle: 'A' },
  ],
])('a line opens %s', async (_, fields, action) => {
  const shop = await createTestShop();
  shop.store.dispatch(setShopCategoryLinks([line('A', fields)]));
  shop.render(<ShopProductsScene />);
  fireEvent.click(screen.getByText('A'));
  expect(shop.actions).toContainEqual(expect.objectContaining({ type: action.type }));
  expect(shop.actions.find(({ type }) => type === action.type)).toMatchObject(action);
});
