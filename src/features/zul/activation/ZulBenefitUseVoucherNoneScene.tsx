import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useOccupied } from '@/core/interruptions/useOccupied';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { trackZulBenefitAction } from '@/engagement/tracking/shopEvents';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { markBenefitUsedRequest } from '@/features/zul/benefits/benefitActions';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { SwipeButton, type SwipeButtonHandle } from '@/ui/controls/SwipeButton';
import { images } from '@/ui/images/images';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { ActivationFrame } from './ActivationFrame';

/** Screen on which the staff mark a benefit as used. */
export function ZulBenefitUseVoucherNoneScene({
  route,
}: SceneProps<'ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE'>) {
  const benefit = useEqualSelector((state) =>
    zulSelector.getBenefitByCmsId(state, route.params.id),
  );
  return benefit ? <ForStaff benefit={benefit} /> : null;
}

const KNOB = 50;

function ForStaff({ benefit }: { benefit: ZulBenefit }) {
  useOccupied('code');
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const navigation = useNavigation();
  const knob = useRef<SwipeButtonHandle>(null);
  /** Final position of the knob: screen width minus the knob and the margins, in points. */
  const end = useWindowDimensions().width - KNOB - 30 - 40 - 44;
  const markAsUsed = () => {
    // After a failure, move the knob back so that the staff can try again.
    dispatch(markBenefitUsedRequest(benefit, () => knob.current?.reset()));
    trackZulBenefitAction(benefit, 'indloes');
  };
  return (
    <ActivationFrame
      picture={images.zulSwipeInfo}
      benefit={benefit.title}
      heading={getText('ZulUseShowToEmployeeHeader')}
      text={getText('ZulUseShowToEmployee')}
    >
      <View style={styles.bar}>
        <TextView
          caps
          center
          noPadding
          adjustsFontSizeToFit
          numberOfLines={1}
          textId="ZulOnlyForEmployees"
          colorId="white"
          font={font}
          style={styles.words}
        />
        <SwipeButton
          key={end}
          ref={knob}
          aria-label={getText('ZulBenefitMarkAsUsed')}
          startPosition={20}
          endPosition={end}
          onSuccess={markAsUsed}
          style={styles.knob}
        />
      </View>
      <ButtonShy
        caps
        theme="grey"
        titleId="ZulBenefitUseCancel"
        onPress={() => navigation.isFocused() && navigation.goBack()}
      />
    </ActivationFrame>
  );
}

const font = condensed(20, 24);

const styles = StyleSheet.create({
  bar: {
    height: 66,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 33,
    backgroundColor: colors.identity.gold,
  },
  /** Leaves space for the knob, also on small phones. */
  words: { marginLeft: 20 + KNOB, marginRight: 20 },
  knob: { width: KNOB, height: KNOB, borderRadius: KNOB / 2 },
});
