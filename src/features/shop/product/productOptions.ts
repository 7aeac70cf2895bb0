import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import type { ProductOption } from '@/features/park/products/assembleCategories';
import type { ShopProduct } from '@/features/park/products/assembleProducts';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { ShopPrice } from '@/features/park/products/shopPrices';

/** A kind of ticket with its products and prices from the catalogue. */
export type ProductOptionView = ProductOption & {
  adultProduct?: ShopProduct;
  adultProductPrice?: ShopPrice;
  childProduct?: ShopProduct;
  childProductPrice?: ShopPrice;
};

export const findCategory = (id: string | undefined) => (state: AppState) =>
  productsSelector.shopCategories(state).find((category) => category.id === id);

const findCarouselEntry = (id: string | undefined) => (state: AppState) =>
  productsSelector.shopCarousel(state).find((entry) => entry.id === id);

/** The content of a product page: a category of the shop or a tile of its carousel. */
export const findProductPage = (id: string) => (state: AppState) =>
  findCategory(id)(state) ?? findCarouselEntry(id)(state);

const selectOptions = createAppSelector(
  [
    (state, id: string) => findProductPage(id)(state)?.productOptions,
    productsSelector.allProducts,
    productsSelector.basePrices,
  ],
  (options = [], products, prices): ProductOptionView[] => {
    const product = (id?: string) => (id ? products.find((one) => one.id === id) : undefined);
    const price = (id?: string) => (id ? prices.find((one) => one.productId === id) : undefined);
    return options
      .filter((option) => option.optionAdultProductId || option.optionChildProductId)
      .map((option) => ({
        ...option,
        adultProduct: product(option.optionAdultProductId),
        adultProductPrice: price(option.optionAdultProductId),
        childProduct: product(option.optionChildProductId),
        childProductPrice: price(option.optionChildProductId),
      }));
  },
);

/** The kinds of ticket on a product page. */
export const productOptionsOf = (id: string) => (state: AppState) => selectOptions(state, id);
