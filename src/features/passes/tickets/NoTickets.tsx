import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { BuyTicketsButton } from './BuyTicketsButton';

/** Shown to a member without tickets: the way to the shop, and where tickets may be instead. */
export function NoTickets() {
  return (
    <View style={styles.middle}>
      <Heading
        center
        size="large"
        caps={false}
        titleId="TicketsAndTourpassNoTickets"
        color={colors.identity.shopButtonGrey}
      />
      <Img aria-hidden imageConfig={images.brokenTicket} width={180} />
      <BuyTicketsButton />
      <TextPlain center textId="TicketsElsewhere" color={colors.identity.shopGrey} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 16, paddingTop: 28, paddingHorizontal: 30 },
});
