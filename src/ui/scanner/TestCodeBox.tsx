import { StyleSheet, TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

const { ivory, white } = colors.identity;

/** Development builds: lets you type a code instead of scanning one. */
export function TestCodeBox({ onCode }: { onCode: (code: string) => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <TextInput
      aria-label="Test code"
      placeholder="Test: type a code"
      placeholderTextColor={ivory}
      autoCapitalize="none"
      autoCorrect={false}
      submitBehavior="submit"
      style={[styles.box, { top: top + 7 }]}
      onSubmitEditing={({ nativeEvent }) => onCode(nativeEvent.text.trim())}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    left: 14,
    width: 170,
    height: 42,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 21,
    borderColor: ivory,
    color: white,
    ...Georgia.normal,
    fontSize: 14,
  },
});
