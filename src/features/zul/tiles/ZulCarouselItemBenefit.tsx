import { StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import { BenefitStatus, BenefitType } from '@/features/zul/benefits/loyaltyEnums';
import { ZulCountdown } from '@/features/zul/voucher/ZulCountdown';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { DomaineDisplay, Georgia } from '@/ui/theme/fonts';

import type { ZulCarouselCard } from './carouselCards';
import { ZulBenefitUsedTag } from './ZulBenefitUsedTag';
import { ZulCarouselItemDecorLayout } from './ZulCarouselItemDecorLayout';

const { gold, ivory, shopButtonGrey, white } = colors.identity;

const themes = {
  campaign: { text: white, countdown: 'white', used: 'white' },
  personal: { text: shopButtonGrey, countdown: 'gold', used: 'black' },
} as const;

type Props = { benefit: ZulCarouselCard; width: number; height?: number };

/** Tile with an ornamented frame: a benefit, an invitation, or a present with several benefits. */
export function ZulCarouselItemBenefit({ benefit, width, height }: Props) {
  const { type, status, first, last, isEmpty, isPromo, promoCounter = 0 } = benefit;
  const theme = type === BenefitType.Campaign ? 'campaign' : 'personal';
  return (
    <ZulCarouselItemDecorLayout
      width={width}
      height={height}
      theme={theme}
      first={first}
      last={last}
      used={status === BenefitStatus.UsedFully}
    >
      {!isEmpty && !isPromo && <OneBenefit benefit={benefit} theme={theme} />}
      {isEmpty && (
        <View style={styles.column}>
          <TextView center textId="ZulActivateABenefit" colorId="shopButtonGrey" font={display} />
          <Img gold imageConfig={images.circlePlusSolid} />
        </View>
      )}
      {isPromo && (
        <View style={styles.present}>
          <Img gold imageConfig={images.present} width={64} />
          <View style={styles.counter}>
            <TextPlain bold center noPadding size="tiny" text={String(promoCounter)} color={gold} />
          </View>
        </View>
      )}
    </ZulCarouselItemDecorLayout>
  );
}

type OneProps = { benefit: ZulCarouselCard; theme: keyof typeof themes };

function OneBenefit({ benefit, theme }: OneProps) {
  const { image, subtitle, title, status, dateTo, dateUsed } = benefit;
  const { text, countdown, used } = themes[theme];
  const isUsed = status === BenefitStatus.UsedFully;
  return (
    <View style={styles.column}>
      <ImgNetwork url={image} style={[styles.picture, isUsed && styles.faded]} />
      <TextView
        center
        noPadding
        adjustsFontSizeToFit
        numberOfLines={2}
        text={subtitle || title}
        color={text}
        font={body}
      />
      {isUsed ? (
        <ZulBenefitUsedTag theme={used} date={dateUsed} />
      ) : (
        <ZulCountdown date={dateTo} theme={countdown} />
      )}
    </View>
  );
}

const display = { fontFamily: DomaineDisplay.Black, fontSize: 22, lineHeight: 26 };
const body = { ...Georgia.bold, fontSize: 15, lineHeight: 18 };

const styles = StyleSheet.create({
  column: {
    flexShrink: 1,
    maxWidth: '70%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: smallDevice ? 2 : 6,
  },
  picture: { width: smallDevice ? 54 : 80, height: smallDevice ? 36 : 53, borderRadius: 4 },
  faded: { opacity: 0.5 },
  present: { alignSelf: 'flex-end', marginRight: 30 },
  counter: {
    position: 'absolute',
    top: -8,
    right: -8,
    minWidth: 24,
    height: 24,
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: ivory,
  },
});
