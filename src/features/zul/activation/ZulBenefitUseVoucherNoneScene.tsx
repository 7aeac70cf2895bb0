import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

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
import { HeroicCondensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { ActivationFrame } from './ActivationFrame';

/** The member hands over the phone, and the staff mark the benefit as used. */
export function ZulBenefitUseVoucherNoneScene({
  route,
}: SceneProps<'ZUL_BENEFIT_USE_VOUCHER_NONE_SCENE'>) {
  const benefit = useEqualSelector((state) => zulSelector.getOwnBenefit(state, route.params.id));
  return benefit ? <ForStaff benefit={benefit} /> : null;
}

const KNOB = 50;
/** The margins of the screen, of the bar and of the knob. */
const END = DISPLAY_WIDTH - KNOB - 30 - 40 - 44;

function ForStaff({ benefit }: { benefit: ZulBenefit }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const navigation = useNavigation();
  const knob = useRef<SwipeButtonHandle>(null);
  const markAsUsed = () => {
    // Without a connection the next try must be as easy as the first.
    dispatch(markBenefitUsedRequest(benefit, () => knob.current?.reset()));
    trackZulBenefitAction(benefit, 'indloes');
  };
  return (
    <ActivationFrame
      picture={images.zulSwipeInfo}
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
          ref={knob}
          aria-label={getText('ZulBenefitMarkAsUsed')}
          startPosition={20}
          endPosition={END}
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

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 20, lineHeight: 24 };

const styles = StyleSheet.create({
  bar: {
    height: 66,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 33,
    backgroundColor: colors.identity.gold,
  },
  /** Beside the knob, also on the smallest phones. */
  words: { marginLeft: 20 + KNOB, marginRight: 20 },
  knob: { width: KNOB, height: KNOB, borderRadius: KNOB / 2 },
});
