import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { openFromPage, openInBrowser } from '@/navigation/links/openOutside';
import { withoutCookieQuestion } from '@/navigation/links/webUrl';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { WebPage } from '@/platform/WebPage';
import type { WebPageControls, WebPageState } from '@/platform/WebPage.types';
import { Button } from '@/ui/buttons/Button';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { renderPageFailed } from '@/ui/content/PageFailed';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

type StepProps = { labelId: TextId; isBack?: boolean; isEnabled: boolean; onPress: () => void };

/** Goes one page back or forward. */
function StepButton({ labelId, isBack, isEnabled, onPress }: StepProps) {
  const getText = useGetText();
  return (
    <ButtonWrapper
      aria-label={getText(labelId)}
      disabled={!isEnabled}
      onPress={onPress}
      style={[styles.step, !isEnabled && styles.disabled]}
    >
      <Img imageConfig={images.arrowRight} width={22} style={isBack && styles.turned} />
    </ButtonWrapper>
  );
}

/** Shows a web page inside the app. */
export function AppWebViewScene({ route }: SceneProps<'IN_APP_WEB_VIEW_SCENE'>) {
  const { url, referer, disableOpenInBrowser = false } = route.params;
  const { bottom } = useSafeAreaInsets();
  const page = useRef<WebPageControls>(null);
  const [shown, setShown] = useState<WebPageState>({ url, canGoBack: false, canGoForward: false });
  const address = useMemo(
    () => (referer === 'app' ? withoutCookieQuestion(url) : url),
    [url, referer],
  );

  return (
    <MitVeloraModal fullScreen>
      <WebPage
        ref={page}
        url={address}
        onNavigate={setShown}
        onOutside={openFromPage}
        renderError={renderPageFailed}
      />
      <View style={[styles.bar, { paddingBottom: bottom + 10 }]}>
        <StepButton
          isBack
          labelId="BACK_BUTTON"
          isEnabled={shown.canGoBack}
          onPress={() => page.current?.goBack()}
        />
        <StepButton
          labelId="WebPageForward"
          isEnabled={shown.canGoForward}
          onPress={() => page.current?.goForward()}
        />
        {!disableOpenInBrowser && (
          <Button
            round={false}
            caps={false}
            size="intermediate"
            titleId="InAppOpenInBrowser"
            onPress={() => openInBrowser(shown.url === address ? url : shown.url)}
            outerStyle={styles.outside}
          />
        )}
      </View>
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  step: {
    ...boxShadow,
    width: 42,
    height: 42,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.identity.white,
  },
  disabled: { opacity: 0.5 },
  turned: { transform: [{ rotate: '180deg' }] },
  outside: { marginLeft: 'auto' },
});
