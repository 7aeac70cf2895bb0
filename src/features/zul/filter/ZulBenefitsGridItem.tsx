import { StyleSheet, View } from 'react-native';

import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { BenefitStatus } from '@/features/zul/benefits/loyaltyEnums';
import { ZulBenefitUsedTag } from '@/features/zul/tiles/ZulBenefitUsedTag';
import { CornerRibbon } from '@/ui/content/CornerRibbon';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';
import { splashBackground } from '@/ui/theme/splashBackground';

const { gold, white } = colors.identity;

type Props = {
  benefit: ZulBenefit;
  /** Days until the benefit ends. */
  daysBanner: number;
  theme?: string;
  width: number;
};

/** Card of a benefit. Shows a ribbon with the days left in the last week. */
export function ZulBenefitsGridItem({ benefit, daysBanner: days, theme, width }: Props) {
  const { image, title, locationHint, status, dateUsed } = benefit;
  return (
    <View style={[styles.card, { width }]}>
      <View style={styles.top}>
        <ImgNetwork url={image} transition={200} />
        {status === BenefitStatus.UsedFully && (
          <ZulBenefitUsedTag date={dateUsed} style={styles.used} />
        )}
      </View>
      <View style={styles.bottom}>
        {theme === 'gold' && (
          <Img
            aria-hidden
            imageConfig={images.topPassBackroundGold}
            resizeMode="cover"
            style={styles.gold}
          />
        )}
        <TextView
          caps
          noPadding
          numberOfLines={1}
          ellipsizeMode="tail"
          text={title}
          colorId="shopButtonGrey"
          font={titleFont}
        />
        {Boolean(locationHint) && (
          <View style={styles.place}>
            <Img imageConfig={images.mapPin} tintColor={gold} width={14} />
            <TextPlain
              noPadding
              numberOfLines={1}
              text={locationHint}
              textStyle={Georgia.italic}
              style={styles.hint}
            />
          </View>
        )}
      </View>
      {days >= 0 && days <= RIBBON_DAYS && <CornerRibbon text={ribbonText(days)} />}
    </View>
  );
}

const RIBBON_DAYS = 7;

/** Benefits are shown in Danish only. */
const ribbonText = (days: number) =>
  days === 0 ? 'SIDSTE DAG' : `${days} DAG${days > 1 ? 'E' : ''} TILBAGE`;

const titleFont = condensed(22, 26);

const styles = StyleSheet.create({
  card: { ...boxShadow, elevation: 4, height: 220, borderRadius: 10, backgroundColor: white },
  top: {
    height: 145,
    overflow: 'hidden',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: splashBackground,
  },
  used: { position: 'absolute', bottom: 12 },
  bottom: {
    height: 75,
    justifyContent: 'center',
    gap: 4,
    overflow: 'hidden',
    paddingHorizontal: 16,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
  gold: covering,
  place: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  hint: { flexShrink: 1 },
});
