import { StyleSheet } from 'react-native';

import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

/** Shown in place of the rows when a basket is empty. */
export const EmptyBasket = () => (
  <TextPlain
    caps
    center
    size="medium"
    textId="AppShopBasketEmpty"
    color={colors.identity.shopGrey}
    textStyle={Georgia.italic}
    style={styles.text}
  />
);

const styles = StyleSheet.create({ text: { marginTop: 40 } });
