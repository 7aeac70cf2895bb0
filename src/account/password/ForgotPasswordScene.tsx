import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { Animated, StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { inputSelector } from '../../server/forms/inputSlice';
import { Button } from '../../ui/buttons/Button';
import { ControlledInput } from '../../ui/forms/ControlledInput';
import { InputError } from '../../ui/forms/InputError';
import { useConnectedKeyboard } from '../../ui/forms/useConnectedKeyboard';
import { useSubmit } from '../../ui/forms/useSubmit';
import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { EpicHeader } from '../forms/EpicHeader';
import { FormFooter } from '../forms/FormFooter';
import { forgotPasswordRequest } from '../login/loginActions';

/** Room below the button; the open keyboard leaves as much of it as the error strip needs. */
const ROOM = 100;
const ROOM_WHEN_OPEN = 40;

/** Where the field stands while it is typed in, below the resting place of the header's top. */
const FIELD_TOP = 60;

/** Asks for a mail with a link to a new password. */
export function ForgotPasswordScene() {
  const dispatch = useAppDispatch();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm({ defaultValues: { Email: '' } });
  const submit = useSubmit(handleSubmit((values) => dispatch(forgotPasswordRequest(values))));

  const [headerHeight, setHeaderHeight] = useState(0);
  const { keyboardConnectAnimation: closed, keyboardHeight } = useConnectedKeyboard();
  const moveWhenOpen = (distance: number) => ({
    transform: [
      { translateY: closed.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) },
    ],
  });

  const email = inputModel['Email'];
  return (
    <Layout navHeader>
      <SceneBackground />
      <Animated.View
        style={[{ opacity: closed }, moveWhenOpen(-20)]}
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
      >
        <EpicHeader large titleId="MitVeloraForgotPasswordTitle" />
      </Animated.View>
      <Animated.View style={[styles.field, moveWhenOpen(FIELD_TOP - headerHeight)]}>
        {email && (
          <ControlledInput control={control} inputModel={email} requiredFields={['Email']} />
        )}
      </Animated.View>
      <Animated.View style={[styles.footer, moveWhenOpen(ROOM - ROOM_WHEN_OPEN)]}>
        <FormFooter keyboardAnimation={closed} keyboardHeight={keyboardHeight}>
          <Button
            caps
            size="button"
            titleId="MitVeloraForgotPasswordButton"
            style={styles.button}
            onPress={submit}
          />
        </FormFooter>
      </Animated.View>
      <InputError control={control} focus="Email" inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  field: { marginHorizontal: 30 },
  footer: { flex: 1, marginBottom: ROOM },
  button: { borderRadius: 30 },
});
