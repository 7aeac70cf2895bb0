import { createAppSelector } from '@/core/store/select';
import type { ShopCategory } from '@/features/park/products/assembleCategories';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { ShopPrice } from '@/features/park/products/shopPrices';

/** Higher than any real price. Used when a price is not known. */
const NO_PRICE = 10_000;

const priceOf = (prices: readonly ShopPrice[], id: string | undefined) =>
  prices.find(({ productId }) => productId === id)?.priceWithDiscount ?? NO_PRICE;

const lowestOf = ({ productOptions }: ShopCategory, prices: readonly ShopPrice[]) =>
  Math.min(
    NO_PRICE,
    ...productOptions.map(({ optionAdultProductId }) => priceOf(prices, optionAdultProductId)),
  );

/** For each row on the first page of the shop, by id: the price of its cheapest adult ticket. */
export const lowestPrices = createAppSelector(
  [
    productsSelector.shopCategoryLinks,
    productsSelector.shopCategories,
    productsSelector.basePrices,
  ],
  (links, categories, prices) =>
    Object.fromEntries(
      links.map(({ id, categoryIds = [] }) => {
        const known = categories
          .filter((category) => categoryIds.includes(category.id))
          .map((category) => lowestOf(category, prices))
          .filter((price) => price > 0 && price < NO_PRICE);
        return [id, known.length > 0 ? Math.min(...known) : undefined];
      }),
    ),
);
