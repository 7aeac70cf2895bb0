import { StyleSheet, View } from 'react-native';

import { useMinute } from '@/core/time/useMinute';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { isBenefitOpen } from '@/features/zul/benefits/benefitRules';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { DomaineDisplay, Georgia } from '@/ui/theme/fonts';
import { splashBackground } from '@/ui/theme/splashBackground';

import { ProductTag } from './ProductTag';

const { gold, ivory } = colors.identity;

type Props = { benefit: ZulBenefit; width: number };

/** Tile of a monthly benefit. Shows a lock if the benefit is not available. */
export function ZulCarouselFulgoItem({ benefit, width }: Props) {
  const now = useMinute();
  return (
    <View style={[styles.tile, { width }]}>
      <View style={styles.card}>
        <View style={styles.clip}>
          <ImgNetwork url={benefit.image} transition={200} />
          <View style={styles.caption}>
            <Img
              aria-hidden
              imageConfig={images.benefitGradient}
              resizeMode="stretch"
              style={styles.gradient}
            />
            {Boolean(benefit.title) && (
              <TextView
                noPadding
                adjustsFontSizeToFit
                numberOfLines={2}
                text={benefit.title}
                colorId="white"
                font={titleFont}
              />
            )}
            {Boolean(benefit.subtitle) && (
              <TextView
                noPadding
                numberOfLines={2}
                text={benefit.subtitle}
                colorId="goldLight"
                font={subtitleFont}
              />
            )}
          </View>
        </View>
        {!isBenefitOpen(benefit, now) && (
          <View style={styles.tagRow}>
            <ProductTag
              backgroundColor={gold}
              fontColor={ivory}
              includeImage={images.lockClosed}
              text={benefit.notAvailableLabel}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const titleFont = { fontFamily: DomaineDisplay.Black, fontSize: 24, lineHeight: 28 };
const subtitleFont = { ...Georgia.normal, fontSize: 15, lineHeight: 20 };

const styles = StyleSheet.create({
  tile: { height: 244 },
  card: { ...boxShadow, height: 220, borderRadius: 10, backgroundColor: splashBackground },
  clip: { flex: 1, overflow: 'hidden', borderRadius: 10 },
  caption: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    justifyContent: 'flex-end',
    minHeight: 120,
    padding: 16,
    paddingBottom: 22,
  },
  gradient: covering,
  /** Without a height, so that the label is centred on the lower edge of the card. */
  tagRow: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
});
