import { useState } from 'react';
import { StyleSheet, View, type TextInputProps } from 'react-native';

import { Icon } from '@/ui/images/Icon';
import type { ImageKey } from '@/ui/images/images';

import { FieldChoice } from './FieldChoice';
import { FieldFrame, isReadOnly, type FieldLook } from './FieldFrame';
import { FieldLine, type FieldLineProps } from './FieldLine';

export type UIInputProps = FieldLook &
  Pick<
    FieldLineProps,
    | 'ref'
    | 'value'
    | 'onChange'
    | 'onBlur'
    | 'onSubmitEditing'
    | 'autoFocus'
    | 'textContentType'
    | 'keyboardType'
  > & {
    type?: 'email' | 'password' | 'text';
    placeHolder?: string;
    onFocus?: TextInputProps['onFocus'];
    onInputFocus?: TextInputProps['onFocus'];
    showIconRight?: boolean;
    iconRight?: ImageKey;
    autoCompleteType?: TextInputProps['autoComplete'];
  };

/** The standard text field. */
export function UIInput({
  ref,
  type = 'text',
  placeHolder,
  value,
  onChange,
  onFocus,
  onInputFocus,
  onBlur,
  onSubmitEditing,
  showIconRight,
  iconRight = 'navForwardNew',
  autoCompleteType,
  autoFocus,
  textContentType,
  keyboardType = type === 'email' ? 'email-address' : 'default',
  ...look
}: UIInputProps) {
  const [focused, setFocused] = useState(false);
  return (
    <FieldFrame {...look} focused={focused} name={[look.label, value].filter(Boolean).join(', ')}>
      {look.blocked && look.onPress ? (
        <FieldChoice value={value} placeHolder={placeHolder} />
      ) : (
        <FieldLine
          ref={ref}
          aria-label={look.label || placeHolder}
          value={value}
          blocked={look.blocked}
          placeholder={placeHolder}
          autoCapitalize={type === 'text' ? 'sentences' : 'none'}
          autoComplete={autoCompleteType}
          // Phones would change names and email addresses into words that they know.
          autoCorrect={false}
          autoFocus={autoFocus}
          textContentType={textContentType}
          keyboardType={keyboardType}
          onSubmitEditing={onSubmitEditing}
          style={[
            isReadOnly(look) && styles.readOnly,
            (look.error || showIconRight) && styles.besideIcon,
          ]}
          onChange={onChange}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
            onInputFocus?.(event);
          }}
          onBlur={(event) => {
            onBlur?.(event);
            setFocused(false);
          }}
        />
      )}
      {showIconRight && (
        <View style={styles.icon}>
          <Icon gold name={iconRight} style={styles.iconPicture} />
        </View>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  readOnly: { paddingLeft: 0 },
  besideIcon: { paddingRight: 44 },
  icon: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 16,
    width: 20,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  iconPicture: { width: 11, height: 20 },
});
