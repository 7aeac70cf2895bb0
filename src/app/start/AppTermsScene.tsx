import { StyleSheet, View } from 'react-native';

import { appTermsAcceptedRequest } from '@/core/start/introActions';
import { useAppDispatch } from '@/core/store/hooks';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';

/** The terms of the app. The screen stays open until they are accepted. */
export function AppTermsScene() {
  const dispatch = useAppDispatch();
  return (
    <Page
      style={styles.content}
      foot={
        <Button
          size="intermediate"
          caps={false}
          titleId="MitVeloraTermsButtonAccept"
          onPress={() => dispatch(appTermsAcceptedRequest())}
        />
      }
    >
      <View style={styles.logo}>
        <Img imageConfig={images.veloraLogo} />
      </View>
      <ParsedTextHtml smallMainHeaders textId="AppTermsContent" />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  logo: { alignItems: 'center', paddingBottom: 30 },
});
