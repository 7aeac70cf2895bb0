import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';

import { ErrorView } from './ErrorView';
import { themes, type InputTheme } from './inputThemes';

export type FieldLook = {
  label?: string;
  theme?: InputTheme;
  error?: boolean;
  first?: boolean;
  /** Read-only. Without `onPress` the field looks like plain text. */
  blocked?: boolean;
  /** Makes the whole field a button. */
  onPress?: () => void;
};

type Props = FieldLook & {
  focused: boolean;
  /** What a screen reader says for a field that is a button. */
  name?: string;
  children: ReactNode;
};

export const isReadOnly = ({ blocked, onPress }: FieldLook) => Boolean(blocked && !onPress);

/** The white rounded background of a field, with its small golden label. */
export function FieldFrame(props: Props) {
  const { label, theme = 'light', error, first, onPress, focused, name, children } = props;
  const readOnly = isReadOnly(props);
  const box = (
    <View
      style={[
        styles.box,
        { backgroundColor: themes[theme].background },
        focused && styles.focused,
        first && { borderTopWidth: 1 },
        readOnly && styles.readOnly,
        error && { borderColor: colors.identity.badRed },
        error && focused && { borderWidth: 2 },
      ]}
    >
      {children}
      {/* The field itself has this name, too. */}
      <View aria-hidden style={[styles.label, readOnly && { left: 0 }]}>
        <TextView noPadding text={label} colorId="gold" font={styles.labelText} />
      </View>
      {error && <ErrorView />}
    </View>
  );
  if (!onPress) return box;
  return (
    <ButtonWrapper aria-label={name} onPress={onPress}>
      {box}
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 56,
    marginTop: 10,
    borderRadius: 100,
    borderWidth: 1,
    borderColor: colors.context.brdGrey,
  },
  focused: {
    borderColor: colors.identity.gold,
    boxShadow: `0 0 0 3px ${colors.context.bgDarkerTransparent}`,
  },
  readOnly: { borderWidth: 0, backgroundColor: 'transparent', boxShadow: 'none' },
  label: { position: 'absolute', top: 6, left: 20, pointerEvents: 'none' },
  labelText: { fontFamily: 'Georgia', fontSize: 9, lineHeight: 12 },
});
