import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { buttonTexts, selectZulAction } from '@/features/zul/gates/zulAction';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { PictureVeil, type PictureVeilProps } from './PictureVeil';

/** Shown over the picture if the user is not in the programme. Explains how to join. */
export function ZulBenefitRestrictedOverlay({ setHeight }: Pick<PictureVeilProps, 'setHeight'>) {
  const dispatch = useAppDispatch();
  const action = useAppSelector(selectZulAction);
  const buttonText = buttonTexts[action];
  const getNextScene = () => {
    if (action === 'BuyNewSubscriptionCard_Zul') return scenes.getShopProductsScene();
    if (action === 'AllowNews_Zul') return mitVeloraScenes.getPermissionScene();
    return scenes.getMitVeloraScene('veloraCards');
  };
  return (
    <PictureVeil setHeight={setHeight}>
      <TextPlain caps center ivory textId="NoZulNoZulAccessLabel" font={font} />
      <ParsedTextHtml
        center
        color={colors.identity.ivory}
        fontSize={16}
        textId={action}
        style={styles.reason}
      />
      {buttonText && (
        <Button
          titleId={buttonText}
          outerStyle={styles.button}
          onPress={() => dispatch(appLinkRequest(getNextScene()))}
        />
      )}
    </PictureVeil>
  );
}

const font = condensed(26, 30);

const styles = StyleSheet.create({
  reason: { marginTop: 6 },
  button: { alignSelf: 'center', minWidth: 0.8 * DISPLAY_WIDTH, marginVertical: 16 },
});
