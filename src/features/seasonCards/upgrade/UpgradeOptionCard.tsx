import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import type { MembershipUpgradeOption } from './assembleUpgradeOptions';
import { SplashBand } from './SplashBand';
import { UpgradePrice } from './UpgradePrice';

type Props = {
  option: MembershipUpgradeOption;
  subtitleId?: TextId;
  priceLabelId: TextId;
  band?: ImageConfig;
  hasNormalPrice?: boolean;
  children?: ReactNode;
};

const color = colors.identity.shopGrey;

/** An upgrade of a season card with its benefits and price. */
export const UpgradeOptionCard = ({
  option,
  subtitleId,
  priceLabelId,
  band,
  hasNormalPrice = true,
  children,
}: Props) => (
  <View style={styles.card}>
    <View style={styles.picture}>
      <ImgNetwork url={option.image} />
    </View>
    <PageTitle title={option.productName} />
    {subtitleId && <TextPlain center textId={subtitleId} color={color} />}
    <View style={styles.benefits}>
      {option.benefits.map((benefit, index) => (
        <View key={index} style={styles.benefit}>
          <Img gold aria-hidden imageConfig={images.diamond2} width={9} />
          <TextPlain size="medium" text={benefit} color={color} style={styles.text} />
        </View>
      ))}
    </View>
    <SplashBand text={option.splashText} band={band} />
    <UpgradePrice
      labelId={priceLabelId}
      price={option.priceLabel}
      normalPrice={hasNormalPrice ? option.normalPriceLabel : undefined}
    />
    {option.legalSummary && (
      <TextPlain
        center
        size="small"
        text={option.legalSummary}
        color={color}
        textStyle={Georgia.italic}
        style={styles.legal}
      />
    )}
    {children}
  </View>
);

const PICTURE_SIZE = 114;
/** The part of the picture above the edge of the card. */
const OVERLAP = 46;

const styles = StyleSheet.create({
  card: {
    ...boxShadow,
    alignItems: 'center',
    gap: 8,
    marginTop: OVERLAP,
    paddingTop: PICTURE_SIZE - OVERLAP + 12,
    paddingBottom: 22,
    borderRadius: 14,
    backgroundColor: colors.identity.white,
  },
  picture: {
    position: 'absolute',
    top: -OVERLAP,
    width: PICTURE_SIZE * 1.8,
    height: PICTURE_SIZE,
    overflow: 'hidden',
    borderRadius: 10,
  },
  benefits: { alignSelf: 'stretch', gap: 6, marginVertical: 8, marginHorizontal: 30 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  legal: { marginHorizontal: 24 },
});
