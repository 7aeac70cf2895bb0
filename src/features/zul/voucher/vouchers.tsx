import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { useBenefitLabel } from '@/features/zul/benefits/benefitLabels';
import { BenefitStatus } from '@/features/zul/benefits/loyaltyEnums';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { QrCode } from '@/ui/codes/QrCode';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { UsedVeil } from './UsedMark';

export type VoucherProps = { benefit: ZulBenefit };

const isUsed = ({ status }: ZulBenefit) => status === BenefitStatus.UsedFully;

const { white } = colors.identity;
const CODE_SIZE = 130;

/** QR code in black on white. Screen readers read its content. */
export const ZulBarcode = ({ benefit }: VoucherProps) => (
  <View accessibilityIgnoresInvertColors style={[styles.card, styles.square]}>
    <View accessible role="img" aria-label={benefit.visualId}>
      <QrCode value={benefit.visualId ?? ''} size={CODE_SIZE} />
    </View>
    {isUsed(benefit) && <UsedVeil />}
  </View>
);

/** Link to a voucher on a web page. */
export function ZulHiddenUrlCode({ benefit }: VoucherProps) {
  const dispatch = useAppDispatch();
  return (
    <ButtonWrapper
      role="link"
      onPress={() => dispatch(rawLinkRequest(benefit.visualId ?? ''))}
      style={[styles.card, styles.wide, styles.link]}
    >
      <TextPlain center bold size="large" textId="ZulUrlBenefitClickHereButton" />
    </ButtonWrapper>
  );
}

/** A code in plain text, to read aloud or type in. */
export function ZulVoucherCode({ benefit }: VoucherProps) {
  const label = useBenefitLabel(benefit);
  return (
    <View style={[styles.card, styles.wide, styles.code]}>
      <TextPlain gold center size="tiny" text={label('labelOverrideYourVoucherCode')} />
      <TextView
        center
        noPadding
        adjustsFontSizeToFit
        numberOfLines={2}
        text={benefit.visualId}
        colorId="grey"
        font={codeFont}
      />
      {isUsed(benefit) && <UsedVeil />}
    </View>
  );
}

const codeFont = condensed(28, 34);

const styles = StyleSheet.create({
  card: {
    ...boxShadow,
    elevation: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: white,
  },
  // Scanners need a white margin of four modules, which is 25 points here.
  square: { padding: 25 },
  wide: { width: DISPLAY_WIDTH - 60 },
  link: { minHeight: 80, marginTop: 70, padding: 20 },
  code: { gap: 4, marginTop: 70, padding: 20 },
});
