import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Icon } from '@/ui/images/Icon';
import type { ImageKey } from '@/ui/images/images';
import type { Grouped } from '@/ui/layout/Group';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { BORDER_RADIUS_STD } from '@/ui/theme/metrics';

export type InfoBoxProps = {
  icon?: ImageKey;
  title?: string;
  titleId?: TextId;
  grouped?: Grouped;
};

/** A note with a border and an icon. */
export const InfoBox = ({ icon = 'info', title, titleId, grouped }: InfoBoxProps) => (
  <View style={[styles.box, grouped?.tail && styles.apart]}>
    <View style={styles.icon}>
      <Icon gold name={icon} style={styles.picture} />
    </View>
    <TextPlain gold text={title} textId={titleId} style={styles.title} textStyle={styles.text} />
  </View>
);

const line = { borderColor: colors.identity.goldExtraLight };

const styles = StyleSheet.create({
  box: {
    ...line,
    minHeight: 70,
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: BORDER_RADIUS_STD,
    overflow: 'hidden',
  },
  apart: { marginTop: 10 },
  icon: {
    width: 60,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.context.bgDarkerTransparent,
  },
  picture: { width: 28, height: 28 },
  title: {
    ...line,
    flex: 1,
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderLeftWidth: 1,
    backgroundColor: colors.context.bgLightTransparent,
  },
  text: { fontSize: 16, lineHeight: 20 },
});
