import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { FontPresets } from '@/ui/theme/fonts';

import type { PermissionData } from './assemblePermissionsData';
import { ReadMoreText } from './ReadMoreText';

/** So much of an explanation is read at a glance. */
const GLANCE = 90;

type Props = {
  permission: PermissionData;
  /** Stands beside the title. */
  beside?: ReactNode;
  children?: ReactNode;
};

/** What the park asks to be allowed, and why. */
export function PermissionRow({ permission: { title, body }, beside, children }: Props) {
  const getText = useGetText();
  return (
    <View style={styles.block}>
      {(title || beside) && (
        <View style={styles.line}>
          <TextPlain
            caps
            text={title}
            font={FontPresets.fontPrice}
            color={colors.identity.shopButtonGrey}
            style={styles.title}
          />
          {beside}
        </View>
      )}
      {body !== '' && (
        <ReadMoreText
          text={body}
          characterLimit={GLANCE}
          showMoreText={getText('PermissionCenterShowMore')}
          showLessText={getText('PermissionCenterShowLess')}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.context.bgDarkerTransparent,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 10 },
  title: { flex: 1 },
});
