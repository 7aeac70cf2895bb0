import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/buttons/Button';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** Covers a web page that could not be loaded. */
export const renderPageFailed = (retry: () => void) => (
  <View style={styles.cover}>
    <HeadingDecor center titleId="WebPageFailedTitle" />
    <TextPlain center textId="FAILED_TO_LOAD_TEXT" />
    <Button caps={false} size="intermediate" titleId="FAILED_TO_LOAD_BUTTON" onPress={retry} />
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 30,
    backgroundColor: colors.identity.ivory,
  },
});
