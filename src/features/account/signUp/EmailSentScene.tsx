import { encode } from 'html-entities';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Frame } from '@/ui/layout/Frame';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

import { checkForEmailConfirmedRequest } from './signUpActions';

/** Asks the new member to open the link in the mail, which activates the account. */
export const EmailSentScene = memo(function EmailSentScene({
  route,
}: SceneProps<'EMAIL_SENT_SCENE'>) {
  const { firstName, email } = route.params;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { bottom } = useSafeAreaInsets();
  const checkConfirmation = useSubmit(() => dispatch(checkForEmailConfirmedRequest()));

  const title = getText('MitVeloraEmailSentTitle').replace('{placeholder.name}', () => firstName);
  const text = getText('MitVeloraEmailSentText').replace(
    '{placeholder.email}',
    () => `<b><u>${encode(email)}</u></b>`,
  );
  return (
    <Layout>
      <SceneBackground />
      <OverflowScrollView contentContainerStyle={styles.content}>
        <Frame narrow style={styles.welcome}>
          <Img gold imageConfig={images.decorFleurDown} />
          <Heading
            center
            noPadding
            size="xl"
            caps={false}
            title={title}
            color={colors.identity.shopGrey}
            style={styles.title}
            textStyle={styles.titleText}
          />
          <Img gold imageConfig={images.decorFleurDown} />
          <ParsedTextHtml
            center
            text={text}
            color={colors.context.plainText}
            fontSize={16}
            style={styles.text}
          />
        </Frame>
        <View style={styles.rest} />
      </OverflowScrollView>
      <Button
        round
        caps
        size="button"
        titleId="MitVeloraEmailSentButton"
        style={styles.button}
        outerStyle={[styles.bottom, { marginBottom: 64 + bottom }]}
        onPress={checkConfirmation}
      />
    </Layout>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: 80, paddingBottom: 20 },
  welcome: { flexGrow: 5, alignItems: 'center', justifyContent: 'center' },
  rest: { flexGrow: 1 },
  title: { margin: 5 },
  titleText: { lineHeight: 55 },
  text: { alignSelf: 'stretch', marginTop: 30 },
  bottom: { alignSelf: 'center' },
  button: { width: 280 },
});
