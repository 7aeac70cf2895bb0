import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

type Props = { editing: boolean; onPress: () => void };

/** Turns the edit mode of the basket on and off. */
export const EditToggle = ({ editing, onPress }: Props) => (
  <ButtonWrapper hitSlop={8} style={styles.row} onPress={onPress}>
    <TextView
      noPadding
      textId={editing ? 'AppShopBasketDone' : 'AppShopBasketEdit'}
      colorId="gold"
      font={font}
    />
    <View style={styles.badge}>
      <Img
        imageConfig={editing ? images.closer : images.pen}
        width={13}
        tintColor={colors.identity.white}
      />
    </View>
  </ButtonWrapper>
);

const font = { ...Georgia.italic, fontSize: 17, lineHeight: 22 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 8, padding: 8 },
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.identity.gold,
  },
});
