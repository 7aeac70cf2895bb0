import { useForm } from 'react-hook-form';
import { Animated, StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FormFooter } from '@/features/account/forms/FormFooter';
import { forgotPasswordRequest } from '@/features/account/login/loginActions';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useConnectedKeyboard } from '@/ui/forms/useConnectedKeyboard';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';

import { FieldUnderHeader, moveWhenOpen } from './FieldUnderHeader';

/** Room below the button; the open keyboard leaves as much of it as the error strip needs. */
const ROOM = 100;
const ROOM_WHEN_OPEN = 40;

const fields = ['Email'];

/** Asks for a mail with a link to a new password. */
export function ForgotPasswordScene() {
  const dispatch = useAppDispatch();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm({ defaultValues: { Email: '' } });
  const submit = useSubmit(handleSubmit((values) => dispatch(forgotPasswordRequest(values))));
  const { keyboardConnectAnimation: closed, keyboardHeight } = useConnectedKeyboard();

  return (
    <Layout navHeader>
      <SceneBackground />
      <FieldUnderHeader large titleId="MitVeloraForgotPasswordTitle" keyboardAnimation={closed}>
        <FormFields
          control={control}
          inputModel={inputModel}
          fields={fields}
          requiredFields={fields}
        />
      </FieldUnderHeader>
      <Animated.View style={[styles.footer, moveWhenOpen(closed, ROOM - ROOM_WHEN_OPEN)]}>
        <FormFooter keyboardAnimation={closed} keyboardHeight={keyboardHeight}>
          <Button
            round
            caps
            size="button"
            titleId="MitVeloraForgotPasswordButton"
            onPress={submit}
          />
        </FormFooter>
      </Animated.View>
      <InputError control={control} focus="Email" inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  footer: { flex: 1, marginBottom: ROOM },
});
