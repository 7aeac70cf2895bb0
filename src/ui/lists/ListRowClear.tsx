import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images, type ImageKey } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import type { Grouped } from '@/ui/layout/Group';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { ListIconBox } from './ListIconBox';
import { rowText } from './rowText';

type ListRowClearProps = {
  title?: string;
  titleId?: TextId;
  /** Overrides `link`, which overrides `linkId`. */
  onPress?: () => void;
  link?: string;
  /** The id of the text that holds the link. */
  linkId?: TextId;
  icon?: ImageKey | '';
  grouped?: Grouped;
  bottomBorder?: boolean;
};

/** A row that opens something. */
export const ListRowClear = memo(function ListRowClear({
  title,
  titleId,
  onPress,
  link,
  linkId,
  icon,
  grouped,
  bottomBorder = true,
}: ListRowClearProps) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const press = () => {
    const address = link || getText(linkId);
    if (onPress) onPress();
    else if (address) dispatch(rawLinkRequest(address));
  };
  return (
    <ButtonWrapper style={[styles.row, bottomBorder && styles.border]} onPress={press}>
      {icon ? <ListIconBox icon={icon} borderTop={!bottomBorder && grouped?.tail} /> : null}
      <TextPlain
        caps
        text={title}
        textId={titleId}
        color={colors.identity.shopButtonGrey}
        style={styles.title}
        textStyle={rowText}
      />
      <Img gold imageConfig={images.navForwardNew} />
    </ButtonWrapper>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60 },
  border: { borderBottomWidth: 1, borderColor: colors.context.bgDarkerTransparent },
  title: { flex: 1 },
});
