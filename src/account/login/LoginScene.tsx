import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useEqualSelector } from '../../core/app/hooks';
import { keyboard } from '../../platform/keyboard';
import { inputSelector } from '../../server/forms/inputSlice';
import { Button } from '../../ui/buttons/Button';
import { ButtonShy } from '../../ui/buttons/ButtonShy';
import { ControlledInput } from '../../ui/forms/ControlledInput';
import { InputError } from '../../ui/forms/InputError';
import { useSubmit } from '../../ui/forms/useSubmit';
import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { Heading } from '../../ui/text/Heading';
import { colors } from '../../ui/theme/colors';
import { HeroicCondensed } from '../../ui/theme/fonts';
import { LARGE_FOOTER_HEIGHT } from '../../ui/theme/metrics';
import { navigateForwardRequest } from '../flow/flowActions';
import { useFocusedField } from '../forms/useFocusedField';

import { loginEmailRequest } from './loginActions';

const fields = ['Email', 'Password'] as const;

/** Login by e-mail and password; what was typed stays until the login succeeds. */
export function LoginScene() {
  const dispatch = useAppDispatch();
  const { inputModel, defaultValues } = useEqualSelector((state) =>
    inputSelector.inputModelWithDefaultValues(state, fields),
  );
  const { control, handleSubmit } = useForm({
    mode: 'onChange',
    defaultValues: { Email: '', Password: '', ...defaultValues },
  });
  const [focus, focusHandlers] = useFocusedField();
  const submit = useSubmit(handleSubmit((values) => dispatch(loginEmailRequest(values))));

  return (
    <Layout>
      <SceneBackground />
      <keyboard.ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <Heading
          center
          size="large"
          caps={false}
          titleId="MitVeloraLoginTitle"
          color={colors.identity.shopGrey}
          style={styles.title}
        />
        <View style={styles.form}>
          {fields.map((field) => {
            const input = inputModel[field];
            return (
              input && (
                <ControlledInput
                  key={field}
                  control={control}
                  inputModel={input}
                  requiredFields={fields}
                  {...focusHandlers}
                />
              )
            );
          })}
          <ButtonShy
            theme="dark"
            size="medium"
            fontFamily={HeroicCondensed.Bold}
            titleId="MitVeloraLoginForgotPasswordButton"
            onPress={() => dispatch(navigateForwardRequest('forgotPassword'))}
          />
          <Button
            caps
            size="button"
            titleId="MitVeloraLoginButton"
            style={styles.button}
            onPress={submit}
          />
        </View>
      </keyboard.ScrollView>
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 124, paddingBottom: LARGE_FOOTER_HEIGHT },
  title: { paddingHorizontal: 40 },
  form: { marginTop: 20, marginHorizontal: 30 },
  button: { borderRadius: 30 },
});
