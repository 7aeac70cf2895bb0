import { StyleSheet, type TextStyle } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { TextView } from '@/ui/text/TextView';

type Props = { price: string; caps?: boolean; font: TextStyle };

/** The price without the discount, crossed out. A screen reader says what it is. */
export function NormalPrice({ price, caps, font }: Props) {
  const getText = useGetText();
  return (
    <TextView
      center
      noPadding
      caps={caps}
      aria-label={getText('NormalPrice').replace('{price}', () => price)}
      text={price}
      colorId="greyExtraLight"
      font={font}
      style={styles.struck}
    />
  );
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
