import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Icon } from '@/ui/images/Icon';
import { images, type ImageKey } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { rowText } from './rowText';

const { gold, shopButtonGrey, ivory } = colors.identity;
const themes = {
  light: { label: gold, value: shopButtonGrey },
  dark: { label: ivory, value: gold },
};

type ListRowInfoFieldProps = {
  label?: string;
  labelId?: TextId;
  /** One line for each text. */
  value?: string | readonly string[];
  onPress?: () => void;
  icon?: ImageKey;
  theme?: keyof typeof themes;
  editable?: boolean;
};

/** A detail of a person under its label. A press opens the screen that changes it. */
export function ListRowInfoField({
  label,
  labelId,
  value = '',
  onPress,
  icon,
  theme = 'light',
  editable = true,
}: ListRowInfoFieldProps) {
  const lines = typeof value === 'string' ? [value] : value;
  const content = (
    <>
      <View style={styles.row}>
        {icon && (
          <View style={styles.icon}>
            <Icon gold name={icon} size="tiny" />
          </View>
        )}
        <TextPlain
          noPadding
          size="tiny"
          text={label}
          textId={labelId}
          color={themes[theme].label}
          style={styles.label}
        />
      </View>
      <View style={styles.row}>
        <View style={styles.fill}>
          {lines.map((line, index) => (
            <TextPlain
              key={index}
              caps
              noPadding
              text={line}
              color={themes[theme].value}
              textStyle={rowText}
            />
          ))}
        </View>
        {editable && <Img gold imageConfig={images.navForwardNew} style={styles.arrow} />}
      </View>
    </>
  );
  return editable ? (
    <ButtonWrapper style={styles.block} onPress={onPress}>
      {content}
    </ButtonWrapper>
  ) : (
    <View style={styles.block}>{content}</View>
  );
}

const styles = StyleSheet.create({
  block: {
    paddingVertical: 15,
    borderBottomWidth: 1,
    borderColor: colors.context.bgDarkerTransparent,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16 },
  label: { flex: 1, paddingTop: 3 },
  fill: { flex: 1 },
  arrow: { marginBottom: 3 },
});
