import { useForm } from 'react-hook-form';
import { ScrollView, StyleSheet } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { resetPasswordRequest } from '@/features/account/login/loginActions';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useConnectedKeyboard } from '@/ui/forms/useConnectedKeyboard';
import { useFocusedField } from '@/ui/forms/useFocusedField';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';

import { FieldUnderHeader } from './FieldUnderHeader';

const fields = ['Password'] as const;
const hints = { Password: { autoComplete: 'new-password' } } as const;

/** Sets a new password after the user has opened the link in the mail. */
export function ResetPasswordScene() {
  const dispatch = useAppDispatch();
  const { inputModel, defaultValues } = useEqualSelector((state) =>
    inputSelector.inputModelWithDefaultValues(state, fields),
  );
  const { control, handleSubmit } = useForm({ defaultValues: { Password: '', ...defaultValues } });
  const [focus, focusHandlers] = useFocusedField();
  const submit = useSubmit(handleSubmit((values) => dispatch(resetPasswordRequest(values))));
  const { keyboardConnectAnimation } = useConnectedKeyboard();

  return (
    <Layout navHeader>
      <SceneBackground />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <FieldUnderHeader
          titleId="MitVeloraResetPasswordTitle"
          keyboardAnimation={keyboardConnectAnimation}
        >
          <FormFields
            control={control}
            inputModel={inputModel}
            fields={fields}
            hints={hints}
            requiredFields={fields}
            onSubmit={submit}
            {...focusHandlers}
          />
          <Button
            titleId="MitVeloraResetPasswordButton"
            outerStyle={styles.apart}
            onPress={submit}
          />
        </FieldUnderHeader>
      </ScrollView>
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 50 },
  apart: { marginVertical: 20, marginHorizontal: 5 },
});
