import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useFormState, type Control, type FieldError, type FieldValues } from 'react-hook-form';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { speech } from '@/platform/speech';
import type { InputModel } from '@/server/forms/inputSlice';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { useTabBarHeight } from '@/ui/layout/pageRoom';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { INPUT_ERROR_HEIGHT } from '@/ui/theme/metrics';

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
  const { errors, submitCount } = useFormState({ control });
  const { keyboardOpen, animatedKeyboard } = useConnectedKeyboard();
  const tabBar = useTabBarHeight();
  const { width } = useWindowDimensions();
  const error = (errors as Partial<Record<string, FieldError>>)[focus];
  const message = error && keyboardOpen ? fieldMessage(focus, error, inputModel) : '';
  const isInFront = useIsFocused();
  useEffect(() => {
    if (message && isInFront) speech.say(message);
    // Two fields can have the same message, and after the button was pressed again it may still hold.
  }, [message, focus, isInFront, submitCount]);
  if (!error || !keyboardOpen) return null;
  // The screen ends above the tab bar, which the keyboard covers.
  const translateY = animatedKeyboard.interpolate({
    inputRange: [tabBar, tabBar + 1],
    outputRange: [0, -1],
    extrapolateLeft: 'clamp',
  });
  return (
    <Animated.View role="alert" style={[styles.strip, { width, transform: [{ translateY }] }]}>
      <View style={styles.icon}>
        <Img imageConfig={images.alert} tintColor={colors.identity.badRed} />
      </View>
      <TextPlain adjustsFontSizeToFit numberOfLines={2} text={message} style={styles.message} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: {
    ...boxShadowSmall,
    position: 'absolute',
    bottom: 0,
    left: 0,
    height: INPUT_ERROR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.identity.white,
  },
  icon: { width: 20, marginHorizontal: 16, alignItems: 'center' },
  message: { flex: 1, paddingRight: 16 },
});
