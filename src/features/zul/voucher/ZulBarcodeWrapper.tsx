import { StyleSheet, View } from 'react-native';

import { useBenefitLabel } from '@/features/zul/benefits/benefitLabels';
import { BenefitStatus, BenefitVoucherType } from '@/features/zul/benefits/loyaltyEnums';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { ZulBarcode, ZulHiddenUrlCode, ZulVoucherCode, type VoucherProps } from './vouchers';
import { ZulCountdown } from './ZulCountdown';
import { ZulVoucherNone } from './ZulVoucherNone';

/** A benefit that does not say how it is shown has a code to scan. */
const vouchers = {
  [BenefitVoucherType.QrCode]: ZulBarcode,
  [BenefitVoucherType.Text]: ZulVoucherCode,
  [BenefitVoucherType.HiddenUrl]: ZulHiddenUrlCode,
  [BenefitVoucherType.None]: ZulVoucherNone,
};

/** These have no code yet, and no time that runs out. */
const notInUse: readonly string[] = [
  BenefitStatus.Available,
  BenefitStatus.Undefined,
  BenefitStatus.Restricted,
];

/** What the member shows at the counter. */
export function ZulBarcodeWrapper({ benefit }: VoucherProps) {
  const label = useBenefitLabel(benefit);
  const { status = BenefitStatus.Undefined, voucherType = BenefitVoucherType.QrCode } = benefit;
  if (notInUse.includes(status)) return null;
  const hasVoucher = Boolean(benefit.visualId) || voucherType === BenefitVoucherType.None;
  const Voucher = vouchers[voucherType] ?? ZulBarcode;
  const isUsed = status === BenefitStatus.UsedFully;
  return (
    <View
      style={[
        styles.column,
        hasVoucher && !isUsed && (Voucher === ZulBarcode ? styles.code : styles.card),
      ]}
    >
      {hasVoucher && <Voucher benefit={benefit} />}
      {isUsed ? (
        <TextPlain
          bold
          center
          size="large"
          text={label('labelOverrideBenefitUsedFully')}
          color={colors.identity.badRed}
          style={styles.text}
        />
      ) : (
        <>
          {hasVoucher && voucherType === BenefitVoucherType.Text ? (
            <TextPlain
              gold
              center
              size="medium"
              text={label('labelOverrideShowCodeAtCounter')}
              style={styles.text}
              textStyle={Georgia.italic}
            />
          ) : (
            <View style={styles.gap} />
          )}
          <ZulCountdown date={benefit.dateTo} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  // On the edge of the picture above; a used one makes way for the sign that says so.
  card: { marginTop: -140 },
  code: { marginTop: -120 },
  text: { marginTop: 12, marginBottom: 8 },
  gap: { height: 10 },
});
