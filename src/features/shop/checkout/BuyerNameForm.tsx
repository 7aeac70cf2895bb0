import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, Pressable, StyleSheet, type BlurEvent } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppSelector } from '@/core/store/hooks';
import { inputSelector } from '@/server/forms/inputSlice';
import { ControlledInput } from '@/ui/forms/ControlledInput';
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

/** Asks for the buyer's first or last name. Submits when the field loses the focus. */
export function BuyerNameForm<Field extends 'FirstName' | 'LastName'>({
  field,
  titleId,
  startValue,
  onAnswer,
}: Props<Field>) {
  const { paddingTop } = usePageRoom('floating');
  const navigation = useNavigation();
  const inputModel = useAppSelector(inputSelector.inputModel);
  const input = inputModel[field];
  const { control, handleSubmit, setFocus } = useForm<Record<string, string>>({
    mode: 'onChange',
    defaultValues: { [field]: startValue ?? '' },
  });
  useEffect(() => setFocus(field), [setFocus, field]);

  const answer = handleSubmit((values) => onAnswer(values as Partial<Record<Field, string>>));
  const leave = ({ nativeEvent }: BlurEvent) => {
    // Going back must not submit the name.
    const isGoingBack = Boolean((nativeEvent as { relatedTarget?: unknown }).relatedTarget);
    if (!isGoingBack && navigation.isFocused()) void answer();
  };
  return (
    <Layout>
      <SceneBackground shop />
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={[styles.content, { paddingTop }]}
        onPress={Keyboard.dismiss}
      >
        <PageTitle size="xl" titleId={titleId} style={styles.title} />
        {input && (
          <ControlledInput
            control={control}
            inputModel={input}
            requiredFields={[field]}
            textContentType={field === 'FirstName' ? 'givenName' : 'familyName'}
            onBlur={leave}
          />
        )}
      </Pressable>
      <InputError control={control} focus={field} inputModel={inputModel} />
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: 30 },
  title: { marginBottom: 24 },
});
