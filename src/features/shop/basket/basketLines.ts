import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import type { ShopCategory } from '@/features/park/products/assembleCategories';
import { productsSelector } from '@/features/park/products/productsSlice';

import type { OrderLine } from './assembleBasket';
import { basketSelectors } from './basketSlice';

const findCategoryId = (categories: readonly ShopCategory[], productId: string) =>
  categories.findLast(({ productOptions }) =>
    productOptions.some(
      ({ optionAdultProductId, optionChildProductId }) =>
        optionAdultProductId === productId || optionChildProductId === productId,
    ),
  )?.id;

/** The lines of the ticket basket with title, picture and price from the catalogue. */
export const basketLines = createAppSelector(
  [
    basketSelectors.orderLines,
    productsSelector.allProducts,
    productsSelector.basePrices,
    productsSelector.overriddenPrices,
    productsSelector.shopCategories,
  ],
  (lines, products, basePrices, basketPrices, categories) =>
    lines.map((line: OrderLine) => {
      const product = products.find(({ id }) => id === line.productId);
      // The park's lists may not contain the product any more.
      const price = [...basePrices, ...basketPrices].find(
        ({ productId }) => productId === line.productId,
      );
      return {
        ...line,
        title: product?.title ?? '',
        image: product?.image,
        basketLabel: product?.basketLabel ?? '',
        isRidePhotoProduct: product?.isRidePhotoProduct,
        unitPrice: price?.priceWithDiscount ?? null,
        categoryId: findCategoryId(categories, line.productId),
      };
    }),
);

export type BasketLine = ReturnType<(state: AppState) => ReturnType<typeof basketLines>>[number];
