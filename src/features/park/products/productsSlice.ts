import { createSlice } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';
import { createAppSelector } from '@/core/store/select';
import type { MembershipUpgradeOption } from '@/features/seasonCards/upgrade/assembleUpgradeOptions';

import type {
  ShopCarouselEntry,
  ShopCategory,
  ShopCategoryLink,
  ShopUpsellRule,
} from './assembleCategories';
import type { MembershipProduct, ShopConcept, ShopMenuItem, ShopProduct } from './assembleProducts';
import type { ShopPrice } from './shopPrices';

const initialState = {
  shopPriceData: [] as ShopPrice[],
  shopMenuItems: [] as ShopMenuItem[],
  /** The prices for this buyer, from the last basket. */
  discountPriceData: [] as ShopPrice[],
  shopMenuProducts: [] as ShopProduct[],
  shopMenuConcepts: [] as ShopConcept[],
  shopMenuMemberships: [] as MembershipProduct[],
  membershipUpgrades: [] as MembershipUpgradeOption[],
  shopCategoryLink: [] as ShopCategoryLink[],
  shopCategories: [] as ShopCategory[],
  shopCarousel: [] as ShopCarouselEntry[],
  shopUpsellRules: [] as ShopUpsellRule[],
};

type ProductsState = typeof initialState;

const setList = fieldSetter<ProductsState>();

/** The catalogue of the shop. */
const slice = createSlice({
  name: 'products',
  initialState,
  reducers: {
    setShopPrices: setList('shopPriceData'),
    setShopMenuItems: setList('shopMenuItems'),
    setDiscountPrices: setList('discountPriceData'),
    setShopMenuProducts: setList('shopMenuProducts'),
    setShopMenuConcepts: setList('shopMenuConcepts'),
    setShopMenuMemberships: setList('shopMenuMemberships'),
    setMembershipUpgradeOptions: setList('membershipUpgrades'),
    setShopCategoryLinks: setList('shopCategoryLink'),
    setShopCategories: setList('shopCategories'),
    setShopCarousel: setList('shopCarousel'),
    setShopUpsellRules: setList('shopUpsellRules'),
  },
});

export const productsReducer = slice.reducer;
export const {
  setShopPrices,
  setShopMenuItems,
  setDiscountPrices,
  setShopMenuProducts,
  setShopMenuConcepts,
  setShopMenuMemberships,
  setMembershipUpgradeOptions,
  setShopCategoryLinks,
  setShopCategories,
  setShopCarousel,
  setShopUpsellRules,
} = slice.actions;

const allProducts = (state: AppState) => state.products.shopMenuProducts;
const membershipProducts = (state: AppState) => state.products.shopMenuMemberships;

const entitlementTitles = createAppSelector(
  [allProducts, (_: AppState, plus: readonly string[]) => plus],
  (products, plus) =>
    plus.flatMap((plu) => products.find((one) => one.plu === plu)?.entitlementTitle || []),
);

/** Functions with an id return a selector: `useAppSelector(productsSelector.getProduct(id))`. */
export const productsSelector = {
  allProducts,
  /** The products without ride photos and tickets for single rides. */
  products: createAppSelector([allProducts], (products) =>
    products.filter(({ isRidePhotoProduct, rideId }) => !isRidePhotoProduct && !rideId),
  ),
  basePrices: (state: AppState) => state.products.shopPriceData,
  overriddenPrices: (state: AppState) => state.products.discountPriceData,
  ridePhotoProduct: (state: AppState) =>
    allProducts(state).findLast(({ isRidePhotoProduct }) => isRidePhotoProduct),
  conceptData: (state: AppState) => state.products.shopMenuConcepts,
  getProduct: (id: string | undefined) => (state: AppState) =>
    allProducts(state).find((product) => product.id === id),
  getProductByPlu: (plu: string | undefined) => (state: AppState) =>
    plu ? allProducts(state).find((product) => product.plu === plu) : undefined,
  /** The price in the catalogue. This buyer may have another one. */
  getProductPrice: (id: string | undefined) => (state: AppState) =>
    state.products.shopPriceData.find(({ productId }) => productId === id),
  shopMenuGroup: (state: AppState) => state.products.shopMenuItems,
  membershipProducts,
  membershipUpgrades: (state: AppState) => state.products.membershipUpgrades,
  shopCategoryLinks: (state: AppState) => state.products.shopCategoryLink,
  shopCategories: (state: AppState) => state.products.shopCategories,
  shopCarousel: (state: AppState) => state.products.shopCarousel,
  shopUpsellRules: (state: AppState) => state.products.shopUpsellRules,
  /** The ticket for a single ride. */
  getShopRide: (rideId: string) => (state: AppState) =>
    allProducts(state).find((product) => product.rideId === rideId),
  getEntitlementTitle: (plus: readonly string[]) => (state: AppState) =>
    entitlementTitles(state, plus),
  getPluForProductId: (id: string) => (state: AppState) =>
    [...allProducts(state), ...membershipProducts(state)].find((product) => product.id === id)?.plu,
};
