import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import {
  updateProfileCreate,
  type ContactValues,
} from '@/features/account/editProfile/editProfileActions';
import { navigationService } from '@/navigation/navigationService';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { FormFields } from '@/ui/forms/FormFields';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { HeroicCondensed } from '@/ui/theme/fonts';

const fields = [
  'Phone',
  'ZipCode',
  'Country',
  'Birthday',
] as const satisfies (keyof ContactValues)[];
const hints = { Phone: { keyboardType: 'phone-pad' } } as const;

const noFields: readonly string[] = [];

/**
 * Asks a new member for the missing details. The birthday stays empty until the member changes the
 * date picker.
 */
export function UpdatePersonalDataScene() {
  const dispatch = useAppDispatch();
  const inputModel = useEqualSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm<ContactValues>({
    defaultValues: { Phone: '', ZipCode: '', Country: '' },
  });
  const submit = useSubmit(handleSubmit((values) => dispatch(updateProfileCreate(values))));

  return (
    <Page header="floating" scrolling="form" style={styles.content}>
      <PageTitle
        adjustsFontSizeToFit
        size="xl"
        numberOfLines={2}
        titleId="CreateProfileAddInformationHeader"
        style={styles.title}
      />
      <FormFields
        control={control}
        inputModel={inputModel}
        fields={fields}
        hints={hints}
        requiredFields={noFields}
        onSubmit={submit}
      />
      <Button
        titleId="CreateProfileAddInformationContinue"
        outerStyle={styles.apart}
        onPress={submit}
      />
      <ButtonShy
        theme="grey"
        size="medium"
        fontFamily={HeroicCondensed.Bold}
        titleId="CreateProfileAddInformationLater"
        onPress={navigationService.popToTab}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center' },
  title: { marginBottom: 33 },
  apart: { marginTop: 30 },
});
