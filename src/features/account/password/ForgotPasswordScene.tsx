import { useForm } from 'react-hook-form';
import { Animated, StyleSheet } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FormFooter } from '@/features/account/forms/FormFooter';
import { forgotPasswordRequest } from '@/features/account/login/loginActions';
import { useAppleSignIn } from '@/features/account/login/useAppleSignIn';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useConnectedKeyboard } from '@/ui/forms/useConnectedKeyboard';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TextPlain } from '@/ui/text/TextPlain';

import { FieldUnderHeader, moveWhenOpen } from './FieldUnderHeader';

/**
 * Space below the button, in points. With the keyboard open there is just enough for the error
 * message.
 */
const SPACE_BELOW = smallDevice ? 50 : 100;
const SPACE_BELOW_WITH_KEYBOARD = 40;

const fields = ['Email'];

/** Requests a mail with a link for setting a new password. */
export function ForgotPasswordScene() {
  const dispatch = useAppDispatch();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm({ defaultValues: { Email: '' } });
  const submit = useSubmit(handleSubmit((values) => dispatch(forgotPasswordRequest(values))));
  // On the phone of somebody else, Apple would log in the owner.
  const hasApple = Boolean(useAppleSignIn());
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
          onSubmit={submit}
        />
        {hasApple && (
          // The button would cover it while a small phone's keyboard is open.
          <Animated.View style={[styles.hint, { opacity: closed }]}>
            <TextPlain center size="small" textId="AddressAfterApple" />
          </Animated.View>
        )}
      </FieldUnderHeader>
      <Animated.View
        style={[styles.footer, moveWhenOpen(closed, SPACE_BELOW - SPACE_BELOW_WITH_KEYBOARD)]}
      >
        <FormFooter keyboardAnimation={closed} keyboardHeight={keyboardHeight}>
          <Button titleId="MitVeloraForgotPasswordButton" onPress={submit} />
        </FormFooter>
      </Animated.View>
      <InputError control={control} focus="Email" inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 15 },
  footer: { flex: 1, marginBottom: SPACE_BELOW },
});
