import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { setNotificationShown } from '@/features/zul/benefits/zulNotificationsSlice';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_HEIGHT } from '@/ui/theme/metrics';

const { black, gold, white } = colors.identity;

/** Banner about the benefits of the next level. Shown once per start of the app. */
export function ZulNextLevelNotification() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const count = useAppSelector((state) => zulSelector.nextLevelBenefits(state).length);
  const close = () => dispatch(setNotificationShown());
  // Also mark it as shown if the user leaves the screen without closing it.
  useEffect(() => () => void dispatch(setNotificationShown()), [dispatch]);

  return (
    <Animated.View role="status" style={[styles.banner, slidingIn]}>
      <View style={styles.ring}>
        <Img imageConfig={images.lockOpen} tintColor={black} width={22} />
      </View>
      <View style={styles.texts}>
        <TextPlain bold textId="ZulNotificationTitle" />
        <TextPlain
          text={getText('Zul2NotificationSubtitle').replace(
            '{placeholder.extrabenefits}',
            String(count),
          )}
        />
      </View>
      <ButtonWrapper
        aria-label={getText('MODAL_CLOSE_BUTTON')}
        hitSlop={12}
        onPress={close}
        style={styles.close}
      >
        <Img imageConfig={images.closer} tintColor={white} width={10} />
      </ButtonWrapper>
    </Animated.View>
  );
}

const slidingIn = {
  animationName: { from: { transform: [{ translateY: 2 * DISPLAY_HEIGHT }] } },
  animationDuration: '1s',
  animationTimingFunction: 'linear',
} as const;

const styles = StyleSheet.create({
  banner: {
    ...boxShadow,
    elevation: 8,
    position: 'absolute',
    top: 15,
    left: 15,
    right: 15,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 10,
    backgroundColor: white,
  },
  ring: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 1,
    borderColor: gold,
  },
  texts: { flex: 1, gap: 2 },
  close: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: gold,
  },
});
