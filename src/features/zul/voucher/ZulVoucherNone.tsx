import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { trackZulBenefitAction } from '@/engagement/tracking/shopEvents';
import { markBenefitUsedRequest } from '@/features/zul/benefits/benefitActions';
import { useBenefitLabel } from '@/features/zul/benefits/benefitLabels';
import { BenefitStatus } from '@/features/zul/benefits/loyaltyEnums';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { VoucherUsed } from './UsedMark';
import type { VoucherProps } from './vouchers';

const { greyExtraLight, white } = colors.identity;

/** Card with a button for the staff to mark the benefit as used. */
export function ZulVoucherNone({ benefit }: VoucherProps) {
  const dispatch = useAppDispatch();
  const label = useBenefitLabel(benefit);
  const [isPressed, setIsPressed] = useState(false);
  if (benefit.status === BenefitStatus.UsedFully) return <VoucherUsed />;
  const markAsUsed = () => {
    setIsPressed(true);
    dispatch(markBenefitUsedRequest(benefit));
    trackZulBenefitAction(benefit, 'indloes');
  };
  return (
    <View style={styles.card}>
      <TextPlain bold center text={label('labelOverrideShowToEmployee')} />
      <Button
        round={false}
        caps={false}
        size="large"
        title={label('labelOverrideMarkAsUsed')}
        disabled={isPressed}
        outerStyle={styles.button}
        onPress={markAsUsed}
      />
      <View style={styles.row}>
        <Img imageConfig={images.error} tintColor={greyExtraLight} width={16} />
        <TextPlain color={greyExtraLight} text={label('labelOverrideOnlyForEmployees')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...boxShadow,
    width: DISPLAY_WIDTH - 60,
    height: 170,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: 10,
    backgroundColor: white,
  },
  button: { width: DISPLAY_WIDTH - 120 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
