import { StyleSheet, View } from 'react-native';

import { KindType } from '@/features/member/profile/profileTypes';
import { covering } from '@/ui/images/covering';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

const bands: Partial<Record<string, ImageConfig>> = {
  [KindType.GoldCard]: images.upgradeGoldBand,
  [KindType.SilverCard]: images.upgradeSilverBand,
};

/** The band in the colour of a kind of card. */
export const bandOf = (kindType: string | undefined) =>
  bands[kindType ?? ''] ?? images.upgradeGreenBand;

type Props = { text?: string; band?: ImageConfig };

/** A coloured band with a short text about an offer, such as "Save DKK 200". */
export const SplashBand = ({ text, band = images.upgradeSplash }: Props) =>
  text ? (
    <View style={styles.band}>
      <Img aria-hidden imageConfig={band} resizeMode="stretch" style={styles.picture} />
      <TextView caps center noPadding text={text} colorId="white" font={font} />
    </View>
  ) : null;

const font = condensed(18, 22);

const styles = StyleSheet.create({
  band: {
    alignSelf: 'stretch',
    minHeight: 32,
    justifyContent: 'center',
    paddingVertical: 5,
    paddingHorizontal: 24,
  },
  picture: covering,
});
