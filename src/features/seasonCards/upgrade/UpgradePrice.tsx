import type { TextId } from '@/core/language/textIds';
import { NormalPrice } from '@/features/shop/tile/NormalPrice';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { condensed, Georgia, HeroicCondensed } from '@/ui/theme/fonts';

type Props = {
  labelId: TextId;
  price?: string;
  /** Shown crossed out. */
  normalPrice?: string;
};

/** The price of an upgrade next to the normal price. */
export const UpgradePrice = ({ labelId, price, normalPrice }: Props) => (
  <>
    <TextPlain gold center size="medium" textId={labelId} textStyle={Georgia.italic} />
    {price && <TextView caps center noPadding text={price} colorId="shopGrey" font={priceFont} />}
    {normalPrice && <NormalPrice price={normalPrice} font={normalFont} />}
  </>
);

const priceFont = condensed(34, 40);
const normalFont = { ...HeroicCondensed.Regular, fontSize: 18, lineHeight: 22 };
