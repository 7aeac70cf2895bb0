import { StyleSheet, View } from 'react-native';

import { useBenefitLabel } from '@/features/zul/benefits/benefitLabels';
import { BenefitStatus, BenefitVoucherType } from '@/features/zul/benefits/loyaltyEnums';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { ZulBarcode, ZulHiddenUrlCode, ZulVoucherCode, type VoucherProps } from './vouchers';
import { ZulCountdown } from './ZulCountdown';
import { ZulVoucherNone } from './ZulVoucherNone';

/** Component for each voucher type. An unknown type is shown as a QR code. */
const vouchers = {
  [BenefitVoucherType.QrCode]: ZulBarcode,
  [BenefitVoucherType.Text]: ZulVoucherCode,
  [BenefitVoucherType.HiddenUrl]: ZulHiddenUrlCode,
  [BenefitVoucherType.None]: ZulVoucherNone,
};

/** With these statuses there is no voucher and no countdown. */
const notInUse: readonly string[] = [
  BenefitStatus.Available,
  BenefitStatus.Undefined,
  BenefitStatus.Restricted,
];

/** The voucher that the member shows at the counter. */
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
  // Overlaps the picture above. Without it, there is space for the "used" badge.
  card: { marginTop: -140 },
  code: { marginTop: -120 },
  text: { marginTop: 12, marginBottom: 8, marginHorizontal: 30 },
  gap: { height: 10 },
});
