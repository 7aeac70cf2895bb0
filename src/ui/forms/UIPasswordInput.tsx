import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Icon } from '@/ui/images/Icon';
import { Stack } from '@/ui/layout/Stack';
import { AnimatedGroupFade } from '@/ui/spinner/AnimatedGroupFade';

import { FieldFrame, isReadOnly, type FieldLook } from './FieldFrame';
import { FieldLine, type FieldLineProps } from './FieldLine';

type UIPasswordInputProps = FieldLook &
  Pick<
    FieldLineProps,
    'ref' | 'value' | 'onChange' | 'onFocus' | 'onBlur' | 'onSubmitEditing' | 'autoComplete'
  > & {
    placeHolder?: string;
  };

const FADE_MS = 200;

/** The password field, with an eye button that shows the password. */
export function UIPasswordInput({
  ref,
  value,
  onChange,
  onFocus,
  onBlur,
  onSubmitEditing,
  autoComplete = 'current-password',
  placeHolder,
  ...look
}: UIPasswordInputProps) {
  const getText = useGetText();
  const [focused, setFocused] = useState(false);
  const [shown, setShown] = useState(false);
  return (
    <FieldFrame {...look} focused={focused} name={look.label}>
      <FieldLine
        ref={ref}
        aria-label={look.label || placeHolder}
        value={value}
        blocked={look.blocked}
        placeholder={placeHolder}
        secureTextEntry={!shown}
        autoCapitalize="none"
        // The password may be visible, and phones correct visible text.
        autoCorrect={false}
        autoComplete={autoComplete}
        onSubmitEditing={onSubmitEditing}
        style={[styles.line, isReadOnly(look) && { paddingLeft: 0 }]}
        onChange={onChange}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
      />
      <ButtonWrapper
        aria-label={getText('ShowPassword')}
        aria-pressed={shown}
        style={[styles.eye, look.error && { right: 30 }]}
        onPress={() => setShown(!shown)}
      >
        {(['eyeShow', 'eyeHide'] as const).map((name) => (
          <Stack key={name} style={styles.icon}>
            <AnimatedGroupFade
              show={shown === (name === 'eyeShow')}
              durationIn={FADE_MS}
              durationOut={FADE_MS}
            >
              <Icon gold name={name} />
            </AnimatedGroupFade>
          </Stack>
        ))}
      </ButtonWrapper>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  line: { paddingRight: 60 },
  eye: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: 60,
    borderRadius: 30,
    zIndex: 200,
  },
  icon: { top: 15, left: 16 },
});
