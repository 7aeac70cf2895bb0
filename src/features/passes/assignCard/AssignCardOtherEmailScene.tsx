import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useFocusedField } from '@/ui/forms/useFocusedField';
import { useSubmit } from '@/ui/forms/useSubmit';

import { assignCardToEmailRequest, type AssignToEmailValues } from './assignCardActions';
import { AssignSheet } from './AssignSheet';
import { StepPage } from './StepPage';

const fields = ['Email', 'RepeatEmail'] as const;

/** Asks for the email address to which the park sends the card. */
export function AssignCardOtherEmail() {
  const dispatch = useAppDispatch();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm<AssignToEmailValues>({
    defaultValues: { Email: '', RepeatEmail: '' },
  });
  const [focus, focusHandlers] = useFocusedField();
  const send = useSubmit(handleSubmit((values) => dispatch(assignCardToEmailRequest(values))));
  return (
    <AssignSheet>
      <StepPage
        navTitleId="AssignCardEmailNavTitle"
        titleId="AssignCardEmailTitle"
        bodyId="AssignCardEmailBody"
      >
        <View>
          <FormFields
            control={control}
            inputModel={inputModel}
            fields={fields}
            requiredFields={fields}
            onSubmit={send}
            {...focusHandlers}
          />
        </View>
        <Button titleId="AssignCardEmailButton" onPress={send} />
      </StepPage>
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </AssignSheet>
  );
}
