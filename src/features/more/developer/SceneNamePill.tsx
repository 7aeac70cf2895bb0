import { StyleSheet, View } from 'react-native';

import { copyAndShow } from '@/core/alerts/copyAndShow';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { DraggableView } from './DraggableView';

/**
 * For developers: shows the route name of the current screen. It can be dragged, and copied with a
 * tap.
 */
export function SceneNamePill({ name }: { name: string }) {
  const copy = () => copyAndShow(name, 'debugRouteName copied to clipboard');
  return (
    <DraggableView style={styles.place}>
      <View style={styles.pill}>
        <TextPlain text={name} size="tiny" />
        <ButtonWrapper onPress={() => void copy()}>
          <TextPlain text="Copy Key" size="tiny" gold />
        </ButtonWrapper>
      </View>
    </DraggableView>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', bottom: 20, position: 'absolute' },
  pill: {
    alignItems: 'center',
    backgroundColor: colors.identity.lightGrey,
    borderColor: colors.identity.black,
    borderRadius: 20,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
});
