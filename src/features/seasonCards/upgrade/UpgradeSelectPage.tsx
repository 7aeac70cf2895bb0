import { useEffect, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { KindType } from '@/features/member/profile/profileTypes';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { ShopHeader } from '@/features/shop/front/ShopHeader';
import { covering } from '@/ui/images/covering';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Layout } from '@/ui/layout/Layout';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import type { MembershipUpgradeOption } from './assembleUpgradeOptions';

type Props = {
  card: CardCarouselItem;
  kvr: boolean;
  titleId: TextId;
  renderOption: (option: MembershipUpgradeOption) => ReactNode;
};

const faces: Partial<Record<string, ImageConfig>> = {
  [KindType.SilverCard]: images.topPassBackroundSilver,
  [KindType.GoldCard]: images.topPassBackroundGold,
};

const color = colors.identity.shopGrey;

/** The member's card, and below it the possible upgrades. */
export function UpgradeSelectPage({ card, kvr, titleId, renderOption }: Props) {
  const { paddingTop, paddingBottom } = usePageRoom('floating');
  const { kind = '', pass } = card;
  const options = useAppSelector(productsSelector.membershipUpgrades)
    .filter(({ upgradeFromKinds }) => upgradeFromKinds.includes(kind))
    .sort((one, other) => one.sortOrder - other.sortOrder);
  useEffect(() => trackingServices.trackUpgradeScene(kvr), [kvr]);
  return (
    <Layout>
      <SceneBackground />
      <ScrollView contentContainerStyle={{ paddingBottom }}>
        <View style={[styles.head, { paddingTop }]}>
          <Img
            aria-hidden
            imageConfig={faces[pass.kindType ?? ''] ?? images.topPassBackroundGreen}
            resizeMode="cover"
            style={styles.face}
          />
          <TextPlain center textId={titleId} color={color} textStyle={Georgia.italic} />
          <PageTitle size="xl" title={pass.passType} />
        </View>
        <ShopHeader titleId="UpgradeChooseYourNewCard" />
        <View style={styles.options}>{options.map(renderOption)}</View>
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  head: { marginBottom: 26, paddingBottom: 30 },
  face: covering,
  options: { gap: 26, marginTop: 6, marginHorizontal: 26 },
});
