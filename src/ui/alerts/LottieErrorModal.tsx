import { memo, useEffect } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { hideAlert } from '@/core/alerts/alerts';
import { mainSelector, type ErrorModalButton } from '@/core/start/mainSlice';
import { useEqualSelector } from '@/core/store/hooks';
import { getStoreState } from '@/core/store/storeAccess';
import { AboveScreens } from '@/platform/AboveScreens';
import { closeByEscape } from '@/platform/keyboardAccess';
import { speech } from '@/platform/speech';
import { Button } from '@/ui/buttons/Button';
import { lazyOptional } from '@/ui/layout/lazyOptional';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { Stack } from '@/ui/layout/Stack';
import { MitVeloraModalStatic } from '@/ui/sheets/MitVeloraModalStatic';
import { useBackButtonHeld } from '@/ui/sheets/useBackButtonHeld';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

const AlertAnimation = lazyOptional(async () => {
  const part = await import('./AlertAnimation');
  return part.AlertAnimation;
});

/** `onPress` may show another alert: that one must stay open. */
function press({ onPress }: ErrorModalButton) {
  const shown = mainSelector.showErrorModal(getStoreState());
  if (!shown.show) return;
  onPress?.();
  if (mainSelector.showErrorModal(getStoreState()) === shown) hideAlert();
}

/** Shows the app's alerts, one at a time, above all screens. */
export const LottieErrorModal = memo(function LottieErrorModal() {
  const { show, title, text, buttons, errorModalToShow } = useEqualSelector(
    mainSelector.showErrorModal,
  );
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  useBackButtonHeld(show);
  // The keyboard would cover the alert, and nothing else closes it.
  useEffect(() => {
    if (show) Keyboard.dismiss();
  }, [show]);
  useEffect(() => {
    if (show) speech.sayOpened([title, text].filter(Boolean).join('. '));
  }, [show, title, text]);
  if (!show) return null;

  return (
    <AboveScreens>
      <Stack>
        <MitVeloraModalStatic dynamicHeight showCloseButton={false} message={text}>
          <View
            style={[styles.sheet, { maxHeight: height - top - 20, paddingBottom: bottom + 20 }]}
          >
            <HeadingDecor
              large
              center
              caps={false}
              color={colors.identity.shopGrey}
              title={title}
            />
            <OverflowScrollView style={styles.text}>
              <TextPlain center text={text} color={colors.identity.shopButtonGrey} />
            </OverflowScrollView>
            <AlertAnimation kind={errorModalToShow ?? 'GENERIC'} />
            {buttons?.map((button, index) => (
              <Button
                key={index}
                {...(buttons.length === 1 && closeByEscape)}
                title={button.text}
                onPress={() => press(button)}
              />
            ))}
          </View>
        </MitVeloraModalStatic>
      </Stack>
    </AboveScreens>
  );
});

const styles = StyleSheet.create({
  sheet: { gap: 10, paddingHorizontal: 20, paddingTop: 30 },
  text: { flexGrow: 0, flexShrink: 1 },
});
