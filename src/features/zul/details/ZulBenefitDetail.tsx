import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useMinute } from '@/core/time/useMinute';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { isBenefitOpen } from '@/features/zul/benefits/benefitRules';
import { BenefitStatus, BenefitVoucherType } from '@/features/zul/benefits/loyaltyEnums';
import { ZulBarcodeWrapper } from '@/features/zul/voucher/ZulBarcodeWrapper';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Separator } from '@/ui/lists/Separator';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { BenefitFeature } from './BenefitFeature';
import { GoldExclusive } from './GoldExclusive';
import { selectPlaceCategory } from './linkedPlace';

const { shopGrey, white } = colors.identity;

/** After activation, the benefit is no longer marked as exclusive to the gold card. */
const activatedStatuses: unknown[] = [
  BenefitStatus.Activated,
  BenefitStatus.UsedPartially,
  BenefitStatus.UsedFully,
];

type Props = { benefit: ZulBenefit };

/** Voucher, description and places of a benefit. */
export const ZulBenefitDetail = memo(function ZulBenefitDetail({ benefit }: Props) {
  const { status, voucherType, theme, title, description, timeoutText, usagesText } = benefit;
  const isUsed = status === BenefitStatus.UsedFully;
  const now = useMinute();
  return (
    <View>
      {isUsed && <UsedBadge />}
      {voucherType !== BenefitVoucherType.None && <ZulBarcodeWrapper benefit={benefit} />}
      <View style={styles.sheet}>
        {theme === 'gold' && !activatedStatuses.includes(status) && <GoldExclusive />}
        <View style={styles.texts}>
          <PageTitle title={title} />
          <ParsedTextHtml color={shopGrey} fontSize={15} lineHeight={23} text={description} />
          <View style={styles.facts}>
            {!isBenefitOpen(benefit, now) && (
              <Fact icon={images.lockClosed} text={benefit.notAvailableLabel} />
            )}
            <Fact icon={images.clock} text={timeoutText} />
            <Fact icon={images.retry} text={usagesText} />
          </View>
        </View>
        {benefit.features.length > 0 && <Separator textId="ZulBenefitDetailRedeemText" />}
        {benefit.features.map((feature, index) => (
          <BenefitFeature key={index} feature={feature} />
        ))}
        <MapLink placeId={benefit.linkedLocationId} />
      </View>
    </View>
  );
});

const UsedBadge = () => (
  <View style={styles.used}>
    <View style={styles.badge}>
      <Img imageConfig={images.checkCircle} width={60} />
    </View>
    <TextPlain center gold size="medium" textId="ZulBenefitUsed" textStyle={Georgia.italic} />
  </View>
);

const Fact = ({ icon, text }: { icon: ImageConfig; text?: string }) =>
  text ? (
    <View style={styles.fact}>
      <Img imageConfig={icon} tintColor={shopGrey} width={18} />
      <TextPlain size="intermediate" text={text} color={shopGrey} style={styles.factText} />
    </View>
  ) : null;

function MapLink({ placeId }: { placeId?: string }) {
  const dispatch = useAppDispatch();
  const category = useAppSelector((state) => selectPlaceCategory(state, placeId));
  if (!placeId || !category) return null;
  return (
    <ArrowLink
      size="xl"
      titleId="EVENT_BUTTON_MAP"
      style={styles.mapLink}
      onPress={() => dispatch(appLinkRequest(scenes.getPageMapScene(placeId, category)))}
    />
  );
}

const hairline = { borderColor: colors.context.brdLight };

const styles = StyleSheet.create({
  sheet: { paddingTop: 24 },
  texts: { marginHorizontal: 33 },
  facts: { ...hairline, marginTop: 20, borderTopWidth: 1 },
  fact: {
    ...hairline,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: 1,
  },
  factText: { flexShrink: 1 },
  used: { height: 120, alignItems: 'center', gap: 8 },
  badge: {
    ...boxShadow,
    elevation: 6,
    marginTop: -47,
    padding: 17,
    borderRadius: 10,
    backgroundColor: white,
  },
  mapLink: { marginTop: 16 },
});
