import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch } from '@/core/store/hooks';
import { settingsItems } from '@/features/more/settings/settingsItems';
import { Button } from '@/ui/buttons/Button';
import { UISelect } from '@/ui/forms/UISelect';
import { images } from '@/ui/images/images';
import { Page } from '@/ui/layout/Page';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

const { language } = settingsItems;
const { shopGrey } = colors.identity;

/** Shown if the programme is not available in the app's language. */
export function ZulChangeLanguageSubscene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const current = language.toValue(useStored(language.entry));
  return (
    <Page header="floating">
      <HeadingDecor
        large
        defaultMargin
        topIcon={images.zulLogoDecor}
        titleId="ZulDescriptionChangeLanguageTitle"
        color={shopGrey}
        style={styles.title}
      />
      <ParsedTextHtml
        center
        textId="ZulDescriptionChangeLanguageBody"
        color={shopGrey}
        fontSize={15}
      />
      <UISelect
        navigateOnChange
        headerTitleId={language.headerTitleId}
        options={language.options.map(({ titleId, value }) => ({
          Title: getText(titleId),
          Value: value,
        }))}
        value={current}
        onChange={(next) => language.set(next, dispatch)}
        selectRender={({ onNavigate }) => (
          <Button
            titleId="ZulDescriptionChangeLanguageButton"
            outerStyle={styles.button}
            onPress={onNavigate}
          />
        )}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 10 },
  button: { marginTop: 30 },
});
