import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';

import { assignCardToNoEmailRequest, type AssignToNoEmailValues } from './assignCardActions';
import { AssignCardOtherNoEmailBirthdayField } from './AssignCardOtherNoEmailBirthdayField';
import { assignCardSelectors } from './assignCardSlice';
import { AssignSheet } from './AssignSheet';
import { CardTerms } from './CardTerms';
import { getHolderLimits, mayHold } from './holderLimits';
import { HolderRule } from './HolderRule';
import { StepPage } from './StepPage';

const fields = ['FirstName', 'LastName', 'ZipCode', 'Email'] as const;

const Divider = ({ titleId }: { titleId: TextId }) => (
  <View style={styles.divider}>
    <Heading center size="xsmall" titleId={titleId} color={colors.identity.gold} />
  </View>
);

const askBirthday = () => navigationService.navigate('ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY');

/** Asks for the data of a card holder without email. The member's address is used instead. */
export function AssignCardOtherNoEmail() {
  const dispatch = useAppDispatch();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const limits = useEqualSelector(getHolderLimits);
  const birthday = useAppSelector(assignCardSelectors.cardNoBirthday);
  const email = useAppSelector(mitVeloraSelector.primaryEmail) ?? '';
  const isAllowed = mayHold(limits, birthday);
  const { control, handleSubmit, register, setValue, formState } = useForm<AssignToNoEmailValues>({
    defaultValues: {
      FirstName: '',
      LastName: '',
      Phone: '',
      ZipCode: '',
      BirthDay: null,
      Email: email,
    },
  });
  register('BirthDay', { required: true });
  const { isSubmitted } = formState;
  useEffect(() => {
    setValue('BirthDay', birthday, { shouldValidate: isSubmitted });
  }, [birthday, isSubmitted, setValue]);

  const send = useSubmit(
    handleSubmit(
      (values) => dispatch(assignCardToNoEmailRequest({ ...values, Birthday: values.BirthDay })),
      ({ BirthDay, ...others }) => void (BirthDay && !Object.keys(others).length && askBirthday()),
    ),
  );
  // Skip the account's format rules here: for example, any postcode is allowed.
  const plainInputs = Object.fromEntries(
    Object.entries(inputModel).map(([name, input]) => [
      name,
      { ...input, RegExClient: '', MinLength: 0, MaxLength: 0 },
    ]),
  );
  const form = { control, inputModel: plainInputs, requiredFields: fields };
  return (
    <AssignSheet>
      <StepPage navTitleId="AssignCardNoEmailNavTitle" titleId="AssignCardNoEmailTitle">
        <View>
          <FormFields
            {...form}
            fields={fields.slice(0, 3)}
            onSubmit={isAllowed ? send : undefined}
          />
          <Divider titleId="AssignCardNoEmailBirthdaySeparator" />
          <AssignCardOtherNoEmailBirthdayField
            birthday={birthday}
            error={!isAllowed || Boolean(formState.errors.BirthDay)}
            onPress={askBirthday}
          />
          <Divider titleId="AssignCardNoEmailYourEmailSeparator" />
          <FormFields {...form} fields={['Email']} blocked />
          <CardTerms />
          <HolderRule isAllowed={isAllowed} limits={limits} birthday={birthday} />
        </View>
        <Button titleId="AssignCardNoEmailButton" disabled={!isAllowed} onPress={send} />
      </StepPage>
    </AssignSheet>
  );
}

const styles = StyleSheet.create({ divider: { marginTop: 18 } });
