import { useState, type Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { isAndroid } from '@/core/config/buildConfig';
import { useOccupied } from '@/core/interruptions/useOccupied';
import { colors } from '@/ui/theme/colors';

export type FieldLineProps = Omit<TextInputProps, 'onChange' | 'onChangeText' | 'editable'> & {
  ref?: Ref<TextInput>;
  value?: string;
  onChange?: (text: string) => void;
  blocked?: boolean;
};

export const fieldFont = { fontFamily: 'Georgia', fontSize: 17 };

const start = { start: 0, end: 0 };

/** The text input. It fills its field, so that a tap anywhere in the field works. */
export function FieldLine({
  value = '',
  onChange,
  onFocus,
  blocked,
  style,
  ...others
}: FieldLineProps) {
  const [isUsed, setIsUsed] = useState(false);
  useOccupied('form', isUsed);
  const [text, setText] = useState(value);
  const [given, setGiven] = useState(value);
  if (value !== given) {
    setGiven(value);
    setText(value);
  }
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={colors.identity.greyExtraLight}
      underlineColorAndroid="transparent"
      {...others}
      editable={!blocked}
      // Android would show the end of a long text that cannot be scrolled.
      selection={blocked && isAndroid() ? start : undefined}
      style={[styles.line, style]}
      value={text}
      onFocus={(event) => {
        setIsUsed(true);
        onFocus?.(event);
      }}
      onChangeText={(next) => {
        setText(next);
        onChange?.(next);
      }}
    />
  );
}

const styles = StyleSheet.create({
  line: {
    flex: 1,
    width: '100%',
    paddingTop: 16,
    paddingBottom: 4,
    paddingHorizontal: 20,
    borderRadius: 100,
    ...fieldFont,
    color: colors.identity.shopButtonGrey,
  },
});
