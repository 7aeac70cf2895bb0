import { useFormState, type Control, type FieldError, type FieldValues } from 'react-hook-form';
import { Animated, StyleSheet, View } from 'react-native';

import type { InputModel } from '@/server/forms/inputSlice';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { fieldMessage } from './fieldMessage';
import { useConnectedKeyboard } from './useConnectedKeyboard';

type InputErrorProps<Values extends FieldValues> = {
  control: Control<Values>;
  /** The form name of the focused field, or "". */
  focus: string;
  inputModel: InputModel;
};

/** Shows above the keyboard what is wrong with the focused field. */
export function InputError<Values extends FieldValues>({
  control,
  focus,
  inputModel,
}: InputErrorProps<Values>) {
  const { errors } = useFormState({ control });
  const { keyboardOpen, animatedKeyboard } = useConnectedKeyboard();
  const error = (errors as Partial<Record<string, FieldError>>)[focus];
  if (!error || !keyboardOpen) return null;
  return (
    <Animated.View
      role="alert"
      style={[
        styles.strip,
        { transform: [{ translateY: Animated.multiply(animatedKeyboard, -1) }] },
      ]}
    >
      <View style={styles.icon}>
        <Img imageConfig={images.alert} tintColor={colors.identity.badRed} />
      </View>
      <TextPlain
        adjustsFontSizeToFit
        numberOfLines={2}
        text={fieldMessage(focus, error, inputModel)}
        style={styles.message}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: {
    ...boxShadowSmall,
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: DISPLAY_WIDTH,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.identity.white,
  },
  icon: { width: 20, marginHorizontal: 16, alignItems: 'center' },
  message: { flex: 1, paddingRight: 16 },
});
