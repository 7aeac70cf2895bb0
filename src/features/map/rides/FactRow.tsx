import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

type Props = {
  label?: string;
  value?: string | ReactNode;
  /** Without it, a text is shown in full. */
  maxLines?: number;
  icon?: ImageConfig;
  /** Uses the style of the map's sheet. */
  isMapView?: boolean;
  /** Shown after the value. */
  end?: ReactNode;
};

/** One fact about a place: a label on the left and its value on the right. */
export const FactRow = ({ label, value, maxLines, icon, isMapView, end }: Props) => (
  <View style={styles.row}>
    {icon && <Img imageConfig={icon} tintColor={colors.identity.black} width={20} />}
    <TextView
      adjustsFontSizeToFit
      noPadding
      // A single long word becomes smaller instead of being cut in two.
      numberOfLines={label?.includes(' ') ? 2 : 1}
      caps={isMapView}
      text={label}
      colorId="shopGrey"
      font={isMapView ? sheetLabel : plainLabel}
      style={[styles.label, end !== undefined && styles.labelBeforeEnd]}
    />
    {typeof value === 'string' ? (
      <TextView
        right
        noPadding
        numberOfLines={maxLines}
        text={value}
        colorId="shopGrey"
        font={isMapView ? sheetValue : plainValue}
        style={[styles.value, end !== undefined && styles.valueBeforeEnd]}
      />
    ) : (
      value
    )}
    {end}
  </View>
);

const sheetLabel: TextStyle = condensed(22, 24);
const sheetValue: TextStyle = { ...Georgia.italic, fontSize: 16, lineHeight: 20 };
const plainLabel: TextStyle = { ...Georgia.bold, fontSize: 16, lineHeight: 20 };
const plainValue: TextStyle = { ...Georgia.normal, fontSize: 16, lineHeight: 20 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 8 },
  label: { flexShrink: 1, marginRight: 'auto' },
  value: { flexShrink: 0, maxWidth: '60%' },
  /** Three parts share the row: a long value breaks into lines, so that the label keeps its size. */
  labelBeforeEnd: { flexShrink: 0, maxWidth: '50%' },
  valueBeforeEnd: { flexShrink: 1 },
});
