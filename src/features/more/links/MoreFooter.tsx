import { StyleSheet, View } from 'react-native';

import { getAppVersionNoBuildNumber, isProduction } from '@/core/config/buildConfig';
import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { useLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch } from '@/core/store/hooks';
import { PARK_ZONE } from '@/core/time/parkTime';
import { appLinkRequest, rawLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { deviceFacts } from '@/platform/deviceFacts';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { socialLinks } from './socialLinks';

const version = `Version ${getAppVersionNoBuildNumber()}`;
const light = colors.identity.greyExtraLight;

/** Links to the park's social media, the app's version and the time of the last data update. */
export function MoreFooter() {
  const dispatch = useAppDispatch();
  // Draws again when the language changes, because each language has its own update time.
  useLanguage();
  const updated = useStored(persistentStorage.lastUpdatedApp);
  return (
    <View>
      <View style={styles.icons}>
        {socialLinks.map(({ name, imageConfig, url }) => (
          <ButtonWrapper
            key={name}
            role="link"
            aria-label={name}
            style={styles.icon}
            onPress={() => dispatch(rawLinkRequest(url))}
          >
            <Img imageConfig={imageConfig} />
          </ButtonWrapper>
        ))}
        {!isProduction() && (
          <ButtonWrapper
            aria-label="Developer settings"
            style={styles.icon}
            onPress={() => dispatch(appLinkRequest(scenes.getSettingsScene()))}
          >
            <Img gold imageConfig={images.settings} width={24} />
          </ButtonWrapper>
        )}
      </View>
      <TextPlain
        center
        color={light}
        text={isProduction() ? version : `${version} - ${deviceFacts.buildNumber}`}
      />
      <TextPlain
        center
        size="xsmall"
        color={light}
        text={getTimeZoneFormattedDate(updated, PARK_ZONE, 'DD-MM-YYYY HH:mm:ss')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', justifyContent: 'center', marginBottom: 8 },
  icon: { padding: 10 },
});
