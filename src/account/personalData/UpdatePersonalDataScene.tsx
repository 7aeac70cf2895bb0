import { useForm } from 'react-hook-form';
import { StyleSheet, View, type KeyboardTypeOptions } from 'react-native';

import { useAppDispatch, useEqualSelector } from '../../core/app/hooks';
import { navigationService } from '../../navigation/navigationService';
import { keyboard } from '../../platform/keyboard';
import { inputSelector } from '../../server/forms/inputSlice';
import { Button } from '../../ui/buttons/Button';
import { ButtonShy } from '../../ui/buttons/ButtonShy';
import { ControlledInput } from '../../ui/forms/ControlledInput';
import { useSubmit } from '../../ui/forms/useSubmit';
import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { Heading } from '../../ui/text/Heading';
import { colors } from '../../ui/theme/colors';
import { HeroicCondensed } from '../../ui/theme/fonts';
import { updateProfileCreate, type ContactValues } from '../editProfile/editProfileActions';

const fields: Partial<Record<keyof ContactValues, KeyboardTypeOptions>> = {
  Phone: 'numeric',
  ZipCode: 'numeric',
  Country: undefined,
  Birthday: undefined,
};

const noFields: readonly string[] = [];

/** Asks a new member for a little more. The birthday stays unknown until the wheel is turned. */
export function UpdatePersonalDataScene() {
  const dispatch = useAppDispatch();
  const inputModel = useEqualSelector(inputSelector.inputModel);
  const { control, handleSubmit } = useForm<ContactValues>({
    defaultValues: { Phone: '', ZipCode: '', Country: '' },
  });
  const submit = useSubmit(handleSubmit((values) => dispatch(updateProfileCreate(values))));

  return (
    <Layout>
      <SceneBackground />
      <keyboard.ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <Heading
          center
          adjustsFontSizeToFit
          size="xl"
          caps={false}
          numberOfLines={2}
          titleId="CreateProfileAddInformationHeader"
          color={colors.identity.shopGrey}
          style={styles.title}
        />
        <View style={styles.form}>
          {Object.entries(fields).map(([field, keyboardType]) => {
            const input = inputModel[field];
            return (
              input && (
                <ControlledInput
                  key={field}
                  control={control}
                  inputModel={input}
                  requiredFields={noFields}
                  keyboardType={keyboardType}
                />
              )
            );
          })}
          <Button
            caps
            size="button"
            titleId="CreateProfileAddInformationContinue"
            style={styles.button}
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
        </View>
      </keyboard.ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center' },
  title: { margin: 33 },
  form: { marginHorizontal: 33 },
  apart: { marginTop: 30 },
  button: { borderRadius: 30 },
});
