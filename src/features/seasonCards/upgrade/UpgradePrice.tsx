import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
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
export function UpgradePrice({ labelId, price, normalPrice }: Props) {
  const getText = useGetText();
  return (
    <>
      <TextPlain gold center size="medium" textId={labelId} textStyle={Georgia.italic} />
      {price && <TextView caps center noPadding text={price} colorId="shopGrey" font={priceFont} />}
      {normalPrice && (
        <TextView
          center
          noPadding
          aria-label={getText('NormalPrice').replace('{price}', () => normalPrice)}
          text={normalPrice}
          colorId="greyExtraLight"
          font={normalFont}
          style={styles.struck}
        />
      )}
    </>
  );
}

const priceFont = condensed(34, 40);
const normalFont = { ...HeroicCondensed.Regular, fontSize: 18, lineHeight: 22 };

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
