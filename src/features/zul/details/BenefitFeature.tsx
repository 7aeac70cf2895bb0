import { StyleSheet, View } from 'react-native';

import type { ZulBenefitFeature } from '@/features/zul/benefits/assembleBenefits';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { splashBackground } from '@/ui/theme/splashBackground';

/** "50 %" may be large, a name may not. */
const SHORT = 3;

type Props = { feature: ZulBenefitFeature };

/** One place where a benefit is redeemed. */
export const BenefitFeature = ({ feature }: Props) => {
  const { headline = '', subheadline, tagline, image } = feature;
  return (
    <View style={styles.card}>
      <ImgNetwork url={image} />
      <View style={styles.veil} />
      <View style={styles.words}>
        {Boolean(headline) && (
          <Heading
            adjustsFontSizeToFit
            numberOfLines={3}
            size={headline.length <= SHORT ? 'xxl' : 'medium'}
            title={headline}
            color={colors.identity.ivory}
          />
        )}
        {Boolean(subheadline) && <TextPlain bold ivory size="large" text={subheadline} />}
        {Boolean(tagline) && <TextPlain bold gold text={tagline} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { height: 200, backgroundColor: splashBackground },
  veil: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.toRgba(colors.identity.black, 0.6),
  },
  words: { position: 'absolute', left: 30, right: 30, bottom: 16 },
});
