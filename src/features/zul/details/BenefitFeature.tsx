import { StyleSheet, View } from 'react-native';

import type { ZulBenefitFeature } from '@/features/zul/benefits/assembleBenefits';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { splashBackground } from '@/ui/theme/splashBackground';

/** Headlines of up to this many characters, such as "50%", are shown in large type. */
const MAX_LARGE_LENGTH = 3;

type Props = { feature: ZulBenefitFeature };

/** A place where the member can use the benefit. */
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
            size={headline.length <= MAX_LARGE_LENGTH ? 'xxl' : 'medium'}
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
