import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { setBigBasket } from '@/core/config/settingsSlice';
import { useAppDispatch } from '@/core/store/hooks';
import { navigationService } from '@/navigation/navigationService';
import { nativeDriver } from '@/platform/nativeDriver';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { PopUp } from '@/ui/layout/PopUp';
import { useBackButtonHeld } from '@/ui/sheets/useBackButtonHeld';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

const FADE_MS = 300;

/** Tells the user that there is a discount on the basket. */
export function GoldPassPopUpScene() {
  const dispatch = useAppDispatch();
  const [veil] = useState(() => new Animated.Value(0.7));
  const [isLeaving, setIsLeaving] = useState(false);
  useBackButtonHeld(useIsFocused());

  const leave = () => {
    setIsLeaving(true);
    dispatch(setBigBasket(true));
    Animated.timing(veil, { toValue: 0, duration: FADE_MS, useNativeDriver: nativeDriver }).start(
      navigationService.goBack,
    );
  };
  return (
    <PopUp veil={veil}>
      <Img aria-hidden imageConfig={images.passBackgroundGold} width={140} />
      <PageTitle titleId="GoldPassPopUpTitle" />
      <TextPlain
        center
        size="medium"
        textId="GoldPassPopUpDescription"
        color={colors.identity.shopGrey}
      />
      <Button
        titleId="GoldPassPopUpAccept"
        disabled={isLeaving}
        style={styles.button}
        onPress={leave}
      />
    </PopUp>
  );
}

const styles = StyleSheet.create({ button: { minWidth: 180 } });
