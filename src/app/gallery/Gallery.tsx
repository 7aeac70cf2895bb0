import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { mainRoutes } from '@/app/navigators/mainRoutes';
import { SceneStack, Stack } from '@/app/navigators/sceneStack';
import { loadRequest } from '@/core/start/loadingActions';
import { useAppDispatch } from '@/core/store/hooks';
import { navigationRef } from '@/navigation/navigationService';
import { splash } from '@/platform/splash';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Frame } from '@/ui/layout/Frame';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { SpinnerOverlay } from '@/ui/spinner/SpinnerOverlay';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { FontPresets } from '@/ui/theme/fonts';

import { galleryPages, type GalleryPageName } from './galleryPages';
import { screens } from './screens';

const names = Object.keys(galleryPages) as GalleryPageName[];

/** "?gallery=buttons" opens the page with the buttons. */
const pageInAddress = names.find((name) => globalThis.location?.search.includes(name));

function Pages() {
  const [page, setPage] = useState<GalleryPageName>(pageInAddress ?? 'texts');
  return (
    <View style={styles.fill}>
      <SceneBackground />
      <View role="tablist" style={styles.tabs}>
        {names.map((name) => (
          <ButtonWrapper
            key={name}
            role="tab"
            aria-selected={name === page}
            style={styles.tab}
            onPress={() => setPage(name)}
          >
            <TextPlain text={name} bold={name === page} gold={name !== page} />
          </ButtonWrapper>
        ))}
      </View>
      <ScrollView key={page} style={styles.fill} contentContainerStyle={styles.content}>
        {Object.entries(galleryPages[page]).map(([component, examples]) => (
          <View key={component} style={styles.component}>
            <Frame>
              <TextPlain text={component} font={FontPresets.headerSml} />
            </Frame>
            {examples.map(([note, example, ground]) => (
              <View key={note} style={[styles.example, ground && styles.dark]}>
                <TextPlain size="xsmall" text={note} color={colors.identity.greyVeryLight} />
                {example}
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/** Shows the components of the ui kit in all their states. */
export function Gallery() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    splash.hide();
    // Many texts come from the park's server.
    dispatch(loadRequest());
  }, [dispatch]);
  return (
    <>
      <NavigationContainer ref={navigationRef}>
        <SceneStack routes={{ UI_SELECT_SCENE: mainRoutes.UI_SELECT_SCENE }}>
          <>
            <Stack.Screen name="GALLERY" component={Pages} options={{ headerShown: false }} />
            {Object.entries(screens).map(([name, { screen, options }]) => (
              <Stack.Screen key={name} name={name} component={screen} options={options} />
            ))}
          </>
        </SceneStack>
      </NavigationContainer>
      <SpinnerOverlay />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: colors.context.brdLight,
    backgroundColor: colors.identity.white,
  },
  tab: { minHeight: 44, paddingHorizontal: 10, justifyContent: 'center' },
  content: { paddingVertical: 20, gap: 30 },
  component: { gap: 5 },
  example: { paddingHorizontal: 20, paddingVertical: 10 },
  dark: { backgroundColor: colors.identity.grey },
});
