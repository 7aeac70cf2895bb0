import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import type { Grouped } from '@/ui/layout/Group';
import { TextView } from '@/ui/text/TextView';
import { FontPresets } from '@/ui/theme/fonts';
import { BORDER_RADIUS_STD } from '@/ui/theme/metrics';

import { ButtonChevron, ButtonIcon, type ButtonType } from './ButtonIcon';
import { buttonFonts, buttonThemes, type ButtonSize, type ButtonTheme } from './buttonThemes';
import { ButtonWrapper } from './ButtonWrapper';
import { useTrackedPress, type TrackValues } from './useTrackedPress';

export type ButtonProps = Omit<ViewProps, 'style' | 'children'> & {
  onPress: () => unknown;
  theme?: ButtonTheme;
  title?: string;
  titleId?: TextId;
  caps?: boolean;
  bold?: boolean;
  size?: ButtonSize;
  fontFamily?: string;
  /** A picture beside the title. */
  type?: ButtonType;
  disabled?: boolean;
  /** Fully rounded ends; `false` makes a box. */
  round?: boolean;
  /** Sent to the tracking services before `onPress` runs. */
  trackValues?: TrackValues;
  grouped?: Grouped;
  /** Style of the coloured body. */
  style?: StyleProp<ViewStyle>;
  /** Style of the outermost view. */
  outerStyle?: StyleProp<ViewStyle>;
  buttonHeightOverride?: number;
  children?: ReactNode;
};

/** The app's filled button. */
export function Button({
  onPress,
  theme = 'light',
  title,
  titleId,
  caps = true,
  bold,
  size = 'button',
  fontFamily = 'Georgia',
  type = '',
  disabled = false,
  round = true,
  trackValues,
  grouped,
  style,
  outerStyle,
  buttonHeightOverride = 48,
  children,
  ...others
}: ButtonProps) {
  const press = useTrackedPress(onPress, trackValues);
  const colours = buttonThemes[theme];
  return (
    // Without `collapsable={false}`, the title moves into another native view with each change of the
    // opacity. Android ends the app if the screen closes at that moment.
    <View
      collapsable={false}
      // Otherwise, the title of a disabled button is too pale on Android.
      needsOffscreenAlphaCompositing
      style={[
        grouped && { marginTop: grouped.first ? 0 : 10 },
        disabled && styles.disabled,
        outerStyle,
      ]}
    >
      <ButtonWrapper disabled={disabled} onPress={press} style={{ height: buttonHeightOverride }}>
        {({ pressed }) => (
          <View
            collapsable={false}
            {...others}
            style={[
              styles.body,
              round && styles.round,
              { backgroundColor: colours.body },
              pressed && styles.pressed,
              style,
            ]}
          >
            <View style={styles.row}>
              <ButtonIcon type={type} />
              <TextView
                center
                adjustsFontSizeToFit
                numberOfLines={1}
                text={title}
                textId={titleId}
                caps={caps}
                bold={bold}
                colorId={colours.title}
                font={{
                  fontFamily,
                  ...buttonFonts[size],
                  ...(bold && FontPresets.defaultTextBold),
                }}
                style={styles.title}
              />
              {type === 'cta-right' && <ButtonChevron />}
            </View>
            {children}
          </View>
        )}
      </ButtonWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.6 },
  pressed: { opacity: 0.8 },
  body: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BORDER_RADIUS_STD,
  },
  round: { borderRadius: 30 },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingHorizontal: 10,
  },
  title: { flexShrink: 1 },
});
