import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Icon } from '@/ui/images/Icon';
import { TextView, type TextViewProps } from '@/ui/text/TextView';
import type { ColorName } from '@/ui/theme/colors';

import { buttonFonts, type ButtonSize } from './buttonThemes';
import { ButtonWrapper } from './ButtonWrapper';
import { useTrackedPress, type TrackValues } from './useTrackedPress';

const themes = {
  light: { title: 'white', opacity: 1 },
  dark: { title: 'gold', opacity: 0.8 },
  veryLight: { title: 'ivory', opacity: 0.9 },
  grey: { title: 'shopGrey', opacity: 1 },
} satisfies Record<string, { title: ColorName; opacity: number }>;

const sides = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

type ButtonShyProps = Omit<TextViewProps, 'text' | 'textId' | 'font' | 'style'> & {
  onPress?: () => unknown;
  theme?: keyof typeof themes;
  title?: string;
  titleId?: TextId;
  size?: ButtonSize;
  fontFamily?: string;
  align?: keyof typeof sides;
  height?: number;
  /** A golden arrow after the title. */
  arrow?: boolean;
  /** Sent to the tracking services before `onPress` runs. */
  trackValues?: TrackValues;
  /** Style of the box around the title. */
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
};

/** A button without a background, for less common actions. */
export function ButtonShy({
  onPress,
  theme = 'light',
  title,
  titleId,
  size,
  fontFamily,
  align = 'center',
  center = true,
  height = 60,
  arrow,
  trackValues,
  style,
  styleText,
  bold: _neverBold,
  ...others
}: ButtonShyProps) {
  const press = useTrackedPress(onPress, trackValues);
  const { title: colorId, opacity } = themes[theme];
  return (
    <ButtonWrapper onPress={press}>
      <View style={[styles.box, { height, opacity }, style]}>
        <View style={[styles.row, { justifyContent: sides[align] }]}>
          <TextView
            adjustsFontSizeToFit
            numberOfLines={1}
            colorId={colorId}
            center={center}
            {...others}
            text={title}
            textId={titleId}
            font={{ ...(fontFamily && { fontFamily }), ...(size && buttonFonts[size]) }}
            style={[styles.title, { textAlign: align }, styleText]}
          />
          {arrow && <Icon gold name="arrowRight" style={styles.arrow} />}
        </View>
      </View>
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, paddingTop: 6, paddingBottom: 0 },
  arrow: { width: 15, height: 15, marginLeft: 6, top: 3 },
});
