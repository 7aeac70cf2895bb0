import { StyleSheet } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Page } from '@/ui/layout/Page';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

import { deleteProfileRequest } from './deletionActions';

const color = colors.identity.shopButtonGrey;

/** Asks for a final confirmation before deleting the account. */
export function ConfirmDeleteProfileScene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const track = (textId: TextId, timestamp: string) =>
    trackingServices.trackClick({ label: getText(textId), type: 'button', timestamp });

  const confirm = useSubmit(() => {
    track('ConfirmDeleteProfileButtonDeleteProfile', new Date().toDateString());
    dispatch(deleteProfileRequest());
  });
  const keep = () => {
    track('ConfirmDeleteProfileButtonKeepProfile', Date.now().toLocaleString());
    dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene()));
  };
  return (
    <Page header="floating">
      <HeadingDecor
        large
        titleId="ConfirmDeleteProfileHeaderTitle"
        color={color}
        style={styles.title}
      />
      <ParsedTextHtml
        center
        textId="ConfirmDeleteProfileDescription"
        color={color}
        fontSize={15}
        style={styles.description}
      />
      <Button
        titleId="ConfirmDeleteProfileButtonDeleteProfile"
        outerStyle={styles.delete}
        onPress={confirm}
      />
      <ArrowLink
        size="xxl"
        titleId="ConfirmDeleteProfileButtonKeepProfile"
        style={styles.keep}
        onPress={keep}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: smallDevice ? 0 : 60 },
  description: { marginTop: smallDevice ? 20 : 50 },
  /** Leaves less space on small phones, so that both buttons are visible without scrolling. */
  delete: { marginTop: smallDevice ? 30 : 100 },
  keep: { marginTop: 10 },
});
