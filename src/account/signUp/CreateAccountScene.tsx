import { memo, useCallback, useEffect, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View, type TextInputProps } from 'react-native';

import { useAppDispatch, useEqualSelector } from '../../core/app/hooks';
import { keyboard } from '../../platform/keyboard';
import { inputSelector } from '../../server/forms/inputSlice';
import { Button } from '../../ui/buttons/Button';
import { ControlledInput } from '../../ui/forms/ControlledInput';
import { InputError } from '../../ui/forms/InputError';
import { useSubmit } from '../../ui/forms/useSubmit';
import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { Heading } from '../../ui/text/Heading';
import { colors } from '../../ui/theme/colors';
import { LARGE_FOOTER_HEIGHT } from '../../ui/theme/metrics';
import { useFocusedField } from '../forms/useFocusedField';
import { removeTermsAccepted } from '../mitVeloraSlice';

import { createEmailRequest, type NewAccount } from './signUpActions';

/** The definitions of the fields, and what the phone may fill in by itself. */
const fields = {
  FirstName: 'givenName',
  LastName: 'familyName',
  Email: 'emailAddress',
  PasswordStrict: 'password',
} satisfies Record<string, TextInputProps['textContentType']>;

const noAccount: NewAccount = { FirstName: '', LastName: '', Email: '', Password: '' };
const requiredFields = Object.keys(noAccount);

/** The terms were accepted for one attempt; whoever comes back to the choice accepts them anew. */
function useWithdrawTerms() {
  const dispatch = useAppDispatch();
  const withdrawn = useRef(false);
  const withdraw = useCallback(() => {
    if (!withdrawn.current) dispatch(removeTermsAccepted());
    withdrawn.current = true;
  }, [dispatch]);
  useEffect(() => withdraw, [withdraw]);
  return withdraw;
}

/** A new account with e-mail and password; what was typed stays until the account is made. */
export const CreateAccountScene = memo(function CreateAccountScene() {
  const dispatch = useAppDispatch();
  const inputModel = useEqualSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm({ mode: 'onChange', defaultValues: noAccount });
  const [focus, focusHandlers] = useFocusedField();
  const withdrawTerms = useWithdrawTerms();
  const create = handleSubmit((values) => dispatch(createEmailRequest(values)));
  const submit = useSubmit(() => {
    withdrawTerms();
    return create();
  });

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
          titleId="MitVeloraCreateAccountTitle"
          color={colors.identity.shopGrey}
          style={styles.title}
        />
        <View style={styles.form}>
          {Object.entries(fields).map(([field, textContentType]) => {
            const input = inputModel[field];
            return (
              input && (
                <ControlledInput
                  key={field}
                  control={control}
                  inputModel={input}
                  requiredFields={requiredFields}
                  textContentType={textContentType}
                  {...focusHandlers}
                />
              )
            );
          })}
          <Button
            caps
            size="button"
            titleId="MitVeloraCreateAccountButton"
            style={styles.button}
            outerStyle={styles.apart}
            onPress={submit}
          />
        </View>
      </keyboard.ScrollView>
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </Layout>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: 80, paddingBottom: LARGE_FOOTER_HEIGHT },
  title: { paddingHorizontal: 40 },
  form: { marginTop: 20, marginHorizontal: 30 },
  apart: { marginTop: 20 },
  button: { borderRadius: 30 },
});
