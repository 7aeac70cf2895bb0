import { StyleSheet, View } from 'react-native';

import type { ProfileTicket } from '../../account/profile/assembleProfile';
import { useAppSelector } from '../../core/app/hooks';
import { useGetText } from '../../core/language/useGetText';
import { BarCode } from '../../passes/barcode/BarCode';
import { images } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { OverflowScrollView } from '../../ui/layout/OverflowScrollView';
import { Heading } from '../../ui/text/Heading';
import { ParsedTextHtml } from '../../ui/text/ParsedTextHtml';
import { TextPlain } from '../../ui/text/TextPlain';
import { colors } from '../../ui/theme/colors';
import { formatTicketDate } from '../calendar/formatTicketDate';
import { productsSelector } from '../products/productsSlice';

const { shopGrey, gold } = colors.identity;

/** One ticket that was just bought, ready for the gate. */
export function BoughtTicket({ ticket }: { ticket: ProfileTicket }) {
  const getText = useGetText();
  const product = useAppSelector(productsSelector.getProduct(ticket.productId));
  const day = ticket.validFor
    ? getText('BasketEntryOnDate').replace('{placeholder.date}', () =>
        formatTicketDate(ticket.validFor ?? 0),
      )
    : product?.subtitle;
  return (
    <OverflowScrollView contentContainerStyle={styles.page}>
      <BarCode visualId={ticket.visualId} imageUrl={ticket.imageUrl} />
      <View style={styles.texts}>
        <Heading
          center
          adjustsFontSizeToFit
          caps={false}
          size="large"
          numberOfLines={2}
          title={product?.title ?? ticket.title}
          color={shopGrey}
        />
        {day && <TextPlain center size="large" text={day} color={gold} />}
        <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
        {product?.usageDescription && (
          <ParsedTextHtml center fontSize={16} text={product.usageDescription} color={shopGrey} />
        )}
      </View>
    </OverflowScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: 44, paddingBottom: 80 },
  texts: { alignItems: 'center', paddingTop: 28, paddingHorizontal: 35 },
  ornament: { marginVertical: 16 },
});
