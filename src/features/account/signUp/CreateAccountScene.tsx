import { memo, useCallback, useEffect, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { FormPage } from '@/features/account/forms/FormPage';
import { removeTermsAccepted } from '@/features/member/mitVeloraSlice';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useFocusedField } from '@/ui/forms/useFocusedField';
import { useSubmit } from '@/ui/forms/useSubmit';

import { createEmailRequest, type NewAccount } from './signUpActions';

/** Tells the phone which of the user's details to suggest for each field. */
const hints = {
  FirstName: { textContentType: 'givenName' },
  LastName: { textContentType: 'familyName' },
  Email: { textContentType: 'emailAddress', autoComplete: 'username' },
  PasswordStrict: { textContentType: 'password' },
} as const;
const fields = Object.keys(hints);

const noAccount: NewAccount = { FirstName: '', LastName: '', Email: '', Password: '' };
const requiredFields = Object.keys(noAccount);

/** Accepted terms apply to one attempt. A visitor who goes back must accept them again. */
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

/** Sign-up with e-mail and password. The input stays until the account is created. */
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
    <FormPage
      titleId="MitVeloraCreateAccountTitle"
      spaceAbove={80}
      overlay={<InputError control={control} focus={focus} inputModel={inputModel} />}
    >
      <FormFields
        control={control}
        inputModel={inputModel}
        fields={fields}
        hints={hints}
        requiredFields={requiredFields}
        onSubmit={submit}
        {...focusHandlers}
      />
      <Button titleId="MitVeloraCreateAccountButton" outerStyle={styles.apart} onPress={submit} />
    </FormPage>
  );
});

const styles = StyleSheet.create({ apart: { marginTop: 20 } });
