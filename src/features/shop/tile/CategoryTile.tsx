import type { ShopCategory } from '@/features/park/products/assembleCategories';

import { ShopTile } from './ShopTile';

type Props = {
  category: ShopCategory;
  /** Makes the tile a button. */
  onPress?: (id: string | undefined) => void;
};

/** An offer of the shop with the prices for adults and children. */
export const CategoryTile = ({ category, onPress }: Props) => (
  <ShopTile
    id={category.id}
    tileTitle={category.tileTitle}
    tileSubtitle={category.tileSubtitle}
    tileImage={category.tileImage}
    tileSplash={category.tileSplash}
    priceLabel={category.priceAdultLabel}
    price={category.priceAdult}
    priceBefore={category.priceAdultBefore}
    priceOtherLabel={category.priceChildLabel}
    priceOther={category.priceChild}
    priceOtherBefore={category.priceChildBefore}
    onPress={onPress}
  />
);
