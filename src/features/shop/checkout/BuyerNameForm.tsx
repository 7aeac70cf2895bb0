import { useForm } from 'react-hook-form';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { ControlledInput } from '@/ui/forms/ControlledInput';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { Layout } from '@/ui/layout/Layout';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { PageTitle } from '@/ui/text/PageTitle';

type Props<Field extends string> = {
  field: Field;
  titleId: TextId;
  startValue: string | null;
  onAnswer: (values: Partial<Record<Field, string>>) => void;
};

/**
 * Asks for the buyer's first or last name. The button, the keyboard's return key and a tap beside the
 * field submit it. Losing the focus does not, because going back also takes the focus away.
 */
export function BuyerNameForm<Field extends 'FirstName' | 'LastName'>({
  field,
  titleId,
  startValue,
  onAnswer,
}: Props<Field>) {
  const { paddingTop } = usePageRoom('floating');
  const inputModel = useAppSelector(inputSelector.inputModel);
  const input = inputModel[field];
  const { control, handleSubmit } = useForm<Record<string, string>>({
    mode: 'onChange',
    defaultValues: { [field]: startValue ?? '' },
  });

  const answer = handleSubmit((values) => onAnswer(values as Partial<Record<Field, string>>));
  const leaveField = () => {
    Keyboard.dismiss();
    void answer();
  };
  return (
    <Layout>
      <SceneBackground />
      {/* Behind the field, so that a tap into the field does not submit it. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={leaveField}
      />
      <View style={[styles.content, { paddingTop }]}>
        <PageTitle size="xl" titleId={titleId} style={styles.title} />
        {input && (
          <ControlledInput
            autoFocus
            control={control}
            inputModel={input}
            requiredFields={[field]}
            textContentType={field === 'FirstName' ? 'givenName' : 'familyName'}
            onSubmitEditing={leaveField}
          />
        )}
        {/* Loads the definition, and keeps the buyer from going on without a name. */}
        {!input && (
          <FormFields
            control={control}
            inputModel={inputModel}
            fields={[field]}
            requiredFields={[field]}
          />
        )}
        <Button titleId="GoOn" outerStyle={styles.button} onPress={leaveField} />
      </View>
      <InputError control={control} focus={field} inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: 30, pointerEvents: 'box-none' },
  title: { marginBottom: 24, pointerEvents: 'none' },
  button: { marginTop: 20 },
});
