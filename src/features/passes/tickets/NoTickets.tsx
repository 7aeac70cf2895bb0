import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** Shown to a member without tickets: the way to the shop, and where tickets may be instead. */
export function NoTickets() {
  const dispatch = useAppDispatch();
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
      <Button
        titleId="TicketsAndTourpassAppShop"
        style={styles.button}
        onPress={() => dispatch(appLinkRequest(scenes.getShopProductsScene()))}
      />
      <TextPlain center textId="TicketsElsewhere" color={colors.identity.shopGrey} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 16, paddingTop: 28, paddingHorizontal: 30 },
  button: { minWidth: 220 },
});
