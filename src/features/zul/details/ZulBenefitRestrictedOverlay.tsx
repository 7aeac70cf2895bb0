import { useEffect, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { buttonTexts, selectZulAction } from '@/features/zul/gates/zulAction';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

type Props = {
  /** Receives the height of the content in points. */
  setHeight: (height: number) => void;
};

const MARGINS = 74;

/** Shown over the picture if the user is not in the programme. Explains how to join. */
export function ZulBenefitRestrictedOverlay({ setHeight }: Props) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const action = useAppSelector(selectZulAction);
  const [heights, setHeights] = useState({ words: 0, button: 0 });
  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { height } = nativeEvent.layout;
      setHeights((others) => ({ ...others, [part]: height }));
    };
  const buttonText = buttonTexts[action];
  const height = MARGINS + heights.words + (buttonText ? heights.button : 0);
  useEffect(() => {
    if (heights.words) setHeight(height);
  }, [heights.words, height, setHeight]);

  const openNextStep = () =>
    dispatch(
      appLinkRequest(
        action === 'BuyNewSubscriptionCard_Zul'
          ? scenes.getShopProductsScene()
          : scenes.getMitVeloraScene(),
      ),
    );
  return (
    <View style={styles.veil}>
      <View style={[styles.column, { paddingTop: top + 50 }]}>
        <View onLayout={measure('words')} style={styles.words}>
          <TextPlain caps center ivory textId="NoZulNoZulAccessLabel" font={font} />
          <TextPlain center ivory size="medium" textId={action} />
        </View>
        {buttonText && (
          <View onLayout={measure('button')} style={styles.buttonBox}>
            <Button round caps size="button" titleId={buttonText} onPress={openNextStep} />
          </View>
        )}
      </View>
    </View>
  );
}

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 26, lineHeight: 30 };

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: colors.toRgba(colors.identity.black, 0.8) },
  column: { alignItems: 'center', paddingHorizontal: 30 },
  words: { gap: 6 },
  buttonBox: { minWidth: 0.8 * DISPLAY_WIDTH, paddingVertical: 16 },
});
