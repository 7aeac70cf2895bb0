import { StyleSheet, View } from 'react-native';

import { SeasonCardTile } from '@/features/seasonCards/choice/SeasonCardTile';
import { CategoryTile } from '@/features/shop/tile/CategoryTile';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { useUpsellAnswers } from './useUpsellAnswers';
import { useUpsellOffer } from './useUpsellOffer';

/** Offers a better product than the one that the user wants to buy. */
export function AppShopUpsellScene({ route }: SceneProps<'APP_SHOP_UPSELL_SCENE'>) {
  const offer = useUpsellOffer(route.params.id);
  const { accept, decline } = useUpsellAnswers(route.params, offer);
  const { rule, membership, category } = offer;
  return (
    <Page header="floating" style={styles.content}>
      <TextPlain gold center size="medium" textId="AppShopUpsellUpgradePreTitle" />
      <PageTitle titleId="AppShopUpsellUpgradeTitle" />
      <Img gold imageConfig={images.decorFleurDown} />
      <ParsedTextHtml
        center
        italic
        fontSize={16}
        lineHeight={23}
        color={colors.identity.shopGrey}
        text={rule?.description}
      />
      {rule?.splashText && (
        <TextView caps center noPadding text={rule.splashText} colorId="gold" font={splashFont} />
      )}
      <View style={styles.buttons}>
        <Button
          theme="transparent"
          titleId="AppShopUpsellNoUpgrade"
          style={styles.outlined}
          outerStyle={styles.half}
          onPress={decline}
        />
        <Button titleId="AppShopUpsellYesUpgrade" outerStyle={styles.half} onPress={accept} />
      </View>
      {category && <CategoryTile category={category} />}
      {membership && <SeasonCardTile product={membership} />}
    </Page>
  );
}

const splashFont = condensed(22, 26);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: 12, paddingHorizontal: 26 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginVertical: 12 },
  half: { flex: 1 },
  outlined: { borderWidth: 1.5, borderColor: colors.identity.gold },
});
