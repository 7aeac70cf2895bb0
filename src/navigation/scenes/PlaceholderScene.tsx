import { ScrollView, StyleSheet } from 'react-native';

import { TextPlain } from '../../ui/text/TextPlain';
import { colors } from '../../ui/theme/colors';

type Props = { route: { name: string; params?: object } };

const printable = (_: string, value: unknown) => (typeof value === 'function' ? 'function' : value);

/** Stands in for a screen that is not built yet: its scene key and what it was handed. */
export function PlaceholderScene({ route }: Props) {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TextPlain gold center size="medium" text={route.name} />
      {route.params && <TextPlain text={JSON.stringify(route.params, printable, 2)} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.identity.ivory },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 30, gap: 20 },
});
