import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { appTermsAcceptedRequest } from '@/core/start/introActions';
import { useAppDispatch } from '@/core/store/hooks';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Frame } from '@/ui/layout/Frame';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';

import { StickyFooterNoMargins } from './StickyFooterNoMargins';

/** The terms of the app, which stay open until they are accepted. */
export function AppTermsScene() {
  const dispatch = useAppDispatch();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layout>
      <SceneBackground />
      <View style={[styles.logo, { paddingTop: top + 20 }]}>
        <Img imageConfig={images.veloraLogo} />
      </View>
      <OverflowScrollView style={styles.fill}>
        <Frame>
          <ParsedTextHtml smallMainHeaders textId="AppTermsContent" />
        </Frame>
      </OverflowScrollView>
      <StickyFooterNoMargins style={[styles.footer, { paddingBottom: bottom + 20 }]}>
        <Button
          caps={false}
          titleId="MitVeloraTermsButtonAccept"
          onPress={() => dispatch(appTermsAcceptedRequest())}
        />
      </StickyFooterNoMargins>
    </Layout>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  logo: { alignItems: 'center', paddingBottom: 30 },
  footer: { padding: 20, backgroundColor: 'transparent' },
});
