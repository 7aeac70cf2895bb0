import { useNavigation } from '@react-navigation/native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { trackZulBenefitAction } from '@/engagement/tracking/shopEvents';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { activateBenefitRequest } from '@/features/zul/benefits/benefitActions';
import { useBenefitLabel } from '@/features/zul/benefits/benefitLabels';
import {
  BenefitStatus,
  BenefitVoucherType,
  LoyaltyUsageText,
} from '@/features/zul/benefits/loyaltyEnums';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { zulScenes } from '@/navigation/scenes/zulScenes';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';

import { ActivationFrame } from './ActivationFrame';

/** Asks for confirmation before a benefit is activated. */
export function ZulActivateBenefitScene({ route }: SceneProps<'ZUL_ACTIVATE_BENEFIT_SCENE'>) {
  const benefit = useEqualSelector((state) =>
    zulSelector.getBenefitByCmsId(state, route.params.id),
  );
  return benefit ? <Question benefit={benefit} /> : null;
}

const pictures = {
  [BenefitVoucherType.QrCode]: images.zulSwipeQRCode,
  [BenefitVoucherType.HiddenUrl]: images.zulSwipeHiddenURL,
  [BenefitVoucherType.Text]: images.zulSwipeInfo,
  [BenefitVoucherType.None]: images.zulSwipeInfo,
};

function Question({ benefit }: { benefit: ZulBenefit }) {
  const getText = useGetText();
  const label = useBenefitLabel(benefit);
  const { leave, confirm } = useAnswers(benefit);
  const { voucherType = BenefitVoucherType.None, usageType = LoyaltyUsageText.Undefined } = benefit;
  const cancel = () => {
    leave();
    trackZulBenefitAction(benefit, 'fortryd');
  };
  return (
    <ActivationFrame
      picture={pictures[voucherType] ?? images.zulSwipeInfo}
      heading={[
        getText(`ZulBenefitConfirmFirstLine_${usageType}`),
        getText(`ZulBenefitConfirmSecondLine_${usageType}`),
      ].join(' ')}
      text={`- ${getText(`ZulBenefitConfirmThirdLine_${usageType}`)}`}
    >
      <Button title={label('labelOverrideConfirmAccept')} onPress={confirm} />
      <ButtonShy caps theme="grey" titleId="ZulBenefitConfirmCancel" onPress={cancel} />
    </ActivationFrame>
  );
}

function useAnswers(benefit: ZulBenefit) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // Check the focus first: a second tap or a late reply would close the screen below.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  /** Benefits without a voucher continue to the screen for the staff. */
  const continueToVoucher = () => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (benefit.voucherType !== BenefitVoucherType.None) return;
    dispatch(appLinkRequest(zulScenes.getZulUseVoucherNone(benefit.id)));
  };
  const confirm = () => {
    if (benefit.status !== BenefitStatus.Available) return continueToVoucher();
    dispatch(activateBenefitRequest(benefit, continueToVoucher));
    trackZulBenefitAction(benefit, 'forstaaet_vaelg_fordel');
  };
  return { leave, confirm };
}
