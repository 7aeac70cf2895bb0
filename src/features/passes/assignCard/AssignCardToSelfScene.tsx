import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { getUTCDateFromDateObjectWithoutTime } from '@/core/time/calendarDays';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { UIInput } from '@/ui/forms/UIInput';
import { useSubmit } from '@/ui/forms/useSubmit';

import { assignCardSelfContinueRequest } from './assignCardActions';
import { AssignSheet } from './AssignSheet';
import { CardTerms } from './CardTerms';
import { getHolderLimits } from './holderLimits';
import { HolderRule } from './HolderRule';
import { StepPage } from './StepPage';
import { useLeaveStep } from './useLeaveStep';

const fields = ['FirstName', 'Email'] as const;
const birthdayLabel = { da: 'Fødselsdag', en: 'Birthday' };

/** Assigns the card to the member, using the data from the account. */
export function AssignCardToSelfScene() {
  const dispatch = useAppDispatch();
  const leave = useLeaveStep();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const limits = useEqualSelector(getHolderLimits);
  const contact = useAppSelector(mitVeloraSelector.primaryContact);
  const [{ email = '', firstName = '', birthday = null }] = useState({ ...contact });
  const BirthdayLabel = birthdayLabel[useLanguage()];
  const { control, handleSubmit } = useForm({
    defaultValues: { Email: email, FirstName: firstName },
  });
  const continueToPhoto = useSubmit(
    handleSubmit((values) => {
      leave();
      dispatch(assignCardSelfContinueRequest({ ...values, Birthday: birthday, BirthdayLabel }));
    }),
  );
  const day = getUTCDateFromDateObjectWithoutTime(birthday);
  return (
    <AssignSheet>
      <StepPage navTitleId="AssignCardSelfNavTitle" titleId="AssignCardSelfTitle">
        <View>
          <FormFields
            blocked
            control={control}
            inputModel={inputModel}
            fields={fields}
            requiredFields={fields}
          />
          {day && <UIInput blocked label={BirthdayLabel} value={formatTicketDate(day)} />}
          <CardTerms />
          <HolderRule
            isForMember
            isAllowed={limits.canAssignToSelf}
            limits={limits}
            birthday={birthday}
          />
        </View>
        <Button
          titleId="AssignCardSelfButton"
          disabled={!limits.canAssignToSelf}
          onPress={continueToPhoto}
        />
      </StepPage>
    </AssignSheet>
  );
}
