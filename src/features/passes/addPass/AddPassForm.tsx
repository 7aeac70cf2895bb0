import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { Animated, StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppDispatch } from '@/core/store/hooks';
import { keyboard } from '@/platform/keyboard';
import type { InputModel } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { FormFields } from '@/ui/forms/FormFields';
import { InputError } from '@/ui/forms/InputError';
import { useConnectedKeyboard } from '@/ui/forms/useConnectedKeyboard';
import { useFocusedField } from '@/ui/forms/useFocusedField';
import { useSubmit } from '@/ui/forms/useSubmit';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { BELOW_FOCUSED_FIELD } from '@/ui/theme/metrics';

import { simplifiedAddPassRequest, type AddPassValues } from './addPassActions';

type Field = keyof AddPassValues;

type Props = {
  /** Prefix of the text ids for the title, the description and the submit button. */
  texts: 'AddPassVisualIdFirstName' | 'AddPassFirstName';
  inputModel: InputModel;
  startValues: Partial<AddPassValues>;
  /** Fields that the user sees. The others are sent with their start values. */
  fields: readonly Field[];
  requiredFields?: readonly Field[];
};

const noFields: readonly Field[] = [];
const hints = { VisualId: { keyboardType: 'numeric' } } as const;

/** Form for the data printed on a season card. Submitting adds the card to the account. */
export function AddPassForm({
  texts,
  inputModel,
  startValues,
  fields,
  requiredFields = noFields,
}: Props) {
  const dispatch = useAppDispatch();
  const { control, handleSubmit } = useForm<AddPassValues>({
    defaultValues: { VisualId: '', FirstName: '', ...startValues },
  });
  const [focus, focusHandlers] = useFocusedField();
  const submit = useSubmit(handleSubmit((values) => dispatch(simplifiedAddPassRequest(values))));
  const { heading, form, measure } = useKeyboardShift();
  const color = colors.identity.shopGrey;
  return (
    <MitVeloraModal fullScreen>
      <keyboard.ScrollView
        bottomOffset={BELOW_FOCUSED_FIELD}
        contentContainerStyle={styles.content}
      >
        <Animated.View
          style={heading}
          onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}
        >
          <PageTitle
            adjustsFontSizeToFit
            size="xl"
            numberOfLines={2}
            titleId={`${texts}Title` satisfies TextId}
          />
          <TextPlain
            center
            size="medium"
            textId={`${texts}Description` satisfies TextId}
            color={color}
            style={styles.description}
          />
        </Animated.View>
        <Animated.View style={form}>
          <FormFields
            control={control}
            inputModel={inputModel}
            fields={fields}
            hints={hints}
            requiredFields={requiredFields}
            onSubmit={submit}
            {...focusHandlers}
          />
          <View style={styles.submit}>
            <Button titleId={`${texts}ButtonSubmit` satisfies TextId} onPress={submit} />
          </View>
        </Animated.View>
      </keyboard.ScrollView>
      <InputError control={control} focus={focus} inputModel={inputModel} />
    </MitVeloraModal>
  );
}

/** Hides the heading and moves the fields up while the keyboard is open. */
function useKeyboardShift() {
  const { keyboardConnectAnimation: keyboardClosed } = useConnectedKeyboard();
  const [height, measure] = useState(0);
  const moved = (by: number) => ({
    transform: [
      { translateY: keyboardClosed.interpolate({ inputRange: [0, 1], outputRange: [-by, 0] }) },
    ],
  });
  return { heading: { opacity: keyboardClosed, ...moved(20) }, form: moved(height), measure };
}

const styles = StyleSheet.create({
  content: { paddingTop: 40, paddingHorizontal: 30, paddingBottom: 40 },
  description: { marginTop: 6, paddingBottom: 26 },
  submit: { marginTop: 20 },
});
