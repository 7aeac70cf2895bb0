import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { ShopProduct } from '@/features/park/products/assembleProducts';
import { displayPrice } from '@/features/park/products/displayPrice';
import { ShopTile } from '@/features/shop/tile/ShopTile';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';

import { addEntitlementToBasketRequest } from './tourpassUpgradeActions';
import { tourpassUpgradeSelector } from './tourpassUpgradeSlice';
import { useUpgradeOptions } from './useUpgradeOptions';

/** The possible upgrades of a tour pass. */
export function TourpassUpgradeScene({ route }: SceneProps<'TOURPASS_UPGRADE_SCENE'>) {
  const { visualId } = route.params;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isAnswered = useAppSelector(tourpassUpgradeSelector.getAnswer(visualId)) !== undefined;
  const { options, trackChoice } = useUpgradeOptions(visualId);
  const isChosen = useRef(false);

  const choose = ({ id, plu }: ShopProduct) => {
    // A second tap would add a second upgrade to the basket.
    if (isChosen.current) return;
    isChosen.current = true;
    dispatch(addEntitlementToBasketRequest(visualId, id));
    dispatch(appLinkRequest(scenes.getAppShopBasketScene()));
    navigationService.removeFromFlow(['TOURPASS_UPGRADE_SCENE', 'TOURPASS_UPGRADE_SCAN_SCENE']);
    trackChoice(plu);
  };
  return (
    <Page header="floating" style={styles.content}>
      <PageTitle titleId="TourPassUpgradeSceneTitle" />
      <Img gold aria-hidden imageConfig={images.decorFleurDown} />
      {isAnswered && options.length === 0 && (
        <TextPlain center size="medium" textId="TourPassNoUpgrades" />
      )}
      {options.map(({ product, price }) => (
        <ShopTile
          key={product.id}
          id={product.id}
          tileImage={product.image}
          tileTitle={product.title}
          tileSubtitle={product.usageDescription}
          footerBottomText={product.entitlementTileSubtitle}
          priceLabel={getText('TourPassUpgradeLabel')}
          price={displayPrice(getText, price)}
          onPress={() => choose(product)}
        />
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: 20, paddingHorizontal: 5 },
});
