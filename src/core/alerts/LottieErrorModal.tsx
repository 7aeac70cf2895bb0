import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../ui/buttons/Button';
import { Stack } from '../../ui/layout/Stack';
import { HeadingDecor } from '../../ui/text/HeadingDecor';
import { TextPlain } from '../../ui/text/TextPlain';
import { colors } from '../../ui/theme/colors';
import { useEqualSelector } from '../app/hooks';
import { lateOrnament } from '../app/lateOrnament';
import { getStoreState } from '../app/storeAccess';
import { mainSelector, type ErrorModalButton } from '../start/mainSlice';

import { hideAlert } from './alerts';

const AlertAnimation = lateOrnament(async () => {
  const part = await import('./AlertAnimation');
  return part.AlertAnimation;
});

/** The button's own errand may show another alert, which then stays. */
function press({ onPress }: ErrorModalButton) {
  const shown = mainSelector.showErrorModal(getStoreState());
  if (!shown.show) return;
  onPress?.();
  if (mainSelector.showErrorModal(getStoreState()) === shown) hideAlert();
}

/** The one alert of the app, above everything. */
export const LottieErrorModal = memo(function LottieErrorModal() {
  const { show, title, text, buttons, errorModalToShow } = useEqualSelector(
    mainSelector.showErrorModal,
  );
  if (!show) return null;

  return (
    <Stack style={styles.backdrop}>
      <View style={styles.sheet}>
        <HeadingDecor large center caps={false} color={colors.identity.shopGrey} title={title} />
        <TextPlain center text={text} />
        <AlertAnimation kind={errorModalToShow ?? 'GENERIC'} />
        <View style={styles.buttons}>
          {buttons?.map((button, index) => (
            <Button key={index} caps title={button.text} onPress={() => press(button)} />
          ))}
        </View>
      </View>
    </Stack>
  );
});

const styles = StyleSheet.create({
  backdrop: { justifyContent: 'flex-end', backgroundColor: colors.context.blackTransparent },
  sheet: { padding: 20, backgroundColor: colors.identity.white, gap: 10 },
  buttons: { gap: 10 },
});
