import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { setBigBasket } from '@/core/config/settingsSlice';
import { useAppDispatch } from '@/core/store/hooks';
import { navigationService } from '@/navigation/navigationService';
import { nativeDriver } from '@/platform/nativeDriver';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { useBackButtonHeld } from '@/ui/sheets/useBackButtonHeld';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

const FADE_MS = 300;

/** Tells the user that there is a discount on the basket. */
export function GoldPassPopUpScene() {
  const dispatch = useAppDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const [veil] = useState(() => new Animated.Value(0.7));
  const [isLeaving, setIsLeaving] = useState(false);
  useBackButtonHeld(true);

  const leave = () => {
    setIsLeaving(true);
    dispatch(setBigBasket(true));
    Animated.timing(veil, { toValue: 0, duration: FADE_MS, useNativeDriver: nativeDriver }).start(
      navigationService.goBack,
    );
  };
  return (
    <View role="dialog" aria-modal style={styles.screen}>
      <Animated.View style={[styles.veil, { opacity: veil }]} />
      <View style={[styles.card, { marginTop: top + 80, marginBottom: bottom + 80 }]}>
        <SceneBackground />
        <OverflowScrollView contentContainerStyle={styles.content}>
          <Img aria-hidden imageConfig={images.passBackgroundGold} width={140} />
          <Heading
            center
            caps={false}
            size="large"
            titleId="GoldPassPopUpTitle"
            color={colors.identity.shopGrey}
          />
          <TextPlain
            center
            size="medium"
            textId="GoldPassPopUpDescription"
            color={colors.identity.shopGrey}
          />
          <Button
            caps
            size="button"
            titleId="GoldPassPopUpAccept"
            disabled={isLeaving}
            style={styles.button}
            onPress={leave}
          />
        </OverflowScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.identity.black },
  card: { flex: 1, width: DISPLAY_WIDTH - 80, overflow: 'hidden', borderRadius: 20 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 18, padding: 24 },
  button: { minWidth: 180, borderRadius: 24 },
});
