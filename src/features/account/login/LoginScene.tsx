import { useForm } from 'react-hook-form';

import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { navigateForwardRequest } from '@/features/account/flow/flowActions';
import { FormPage } from '@/features/account/forms/FormPage';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useFocusedField } from '@/ui/forms/useFocusedField';
import { useSubmit } from '@/ui/forms/useSubmit';
import { HeroicCondensed } from '@/ui/theme/fonts';

import { loginEmailRequest } from './loginActions';

const fields = ['Email', 'Password'] as const;
const hints = { Email: { autoComplete: 'username' } } as const;

/** Login with e-mail and password. The input stays until the login succeeds. */
export function LoginScene() {
  const dispatch = useAppDispatch();
  const { inputModel, defaultValues } = useEqualSelector((state) =>
    inputSelector.inputModelWithDefaultValues(state, fields),
  );
  // Known if the login has expired or the member has just confirmed the address.
  const knownEmail = useAppSelector(mitVeloraSelector.initialEmail);
  const { control, handleSubmit } = useForm({
    mode: 'onChange',
    defaultValues: {
      Email: '',
      Password: '',
      ...defaultValues,
      ...(knownEmail && { Email: knownEmail }),
    },
  });
  const [focus, focusHandlers] = useFocusedField();
  const submit = useSubmit(handleSubmit((values) => dispatch(loginEmailRequest(values))));

  return (
    <FormPage
      titleId="MitVeloraLoginTitle"
      spaceAbove={124}
      overlay={<InputError control={control} focus={focus} inputModel={inputModel} />}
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
      <ButtonShy
        theme="dark"
        size="medium"
        fontFamily={HeroicCondensed.Bold}
        titleId="MitVeloraLoginForgotPasswordButton"
        onPress={() => dispatch(navigateForwardRequest('forgotPassword'))}
      />
      <Button titleId="MitVeloraLoginButton" onPress={submit} />
    </FormPage>
  );
}
