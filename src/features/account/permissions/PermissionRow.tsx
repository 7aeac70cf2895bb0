import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import type { PermissionData } from './assemblePermissionsData';
import { ReadMoreText } from './ReadMoreText';

/** Longer explanations are shortened to this many characters. */
const PREVIEW_LENGTH = 90;

type Props = {
  permission: PermissionData;
  /** Shown next to the title. */
  beside?: ReactNode;
  children?: ReactNode;
};

/** High enough for an Å in the second line. */
const titleFont = condensed(25, 30);

/** The title and explanation of a consent. */
export function PermissionRow({ permission: { title, body }, beside, children }: Props) {
  const getText = useGetText();
  return (
    <View style={styles.block}>
      {(title || beside) && (
        <View style={styles.line}>
          <TextPlain
            caps
            text={title}
            font={titleFont}
            color={colors.identity.shopButtonGrey}
            style={styles.title}
          />
          {beside}
        </View>
      )}
      {body !== '' && (
        <ReadMoreText
          text={body}
          characterLimit={PREVIEW_LENGTH}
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
