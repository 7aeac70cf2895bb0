import { encode } from 'html-entities';
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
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
  const checkConfirmation = useSubmit(() => dispatch(checkForEmailConfirmedRequest()));

  const title = getText('MitVeloraEmailSentTitle').replace('{placeholder.name}', () => firstName);
  const text = getText('MitVeloraEmailSentText').replace(
    '{placeholder.email}',
    () => `<b><u>${encode(email)}</u></b>`,
  );
  return (
    <Page
      header="floating"
      style={styles.content}
      foot={
        <Button
          titleId="MitVeloraEmailSentButton"
          style={styles.button}
          outerStyle={styles.bottom}
          onPress={checkConfirmation}
        />
      }
    >
      <Img gold imageConfig={images.decorFleurDown} />
      <PageTitle
        noPadding
        size="xl"
        title={title}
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
    </Page>
  );
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 40 },
  title: { margin: 5 },
  titleText: { lineHeight: 55 },
  text: { alignSelf: 'stretch', marginTop: 30 },
  bottom: { alignSelf: 'center', marginBottom: 40 },
  button: { width: 280 },
});
