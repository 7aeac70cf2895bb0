import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { Button } from '@/ui/buttons/Button';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

const { shopGrey } = colors.identity;

/** Shown in place of content for members while the profile lacks required details. */
export function FinalizeProfileGate() {
  const dispatch = useAppDispatch();
  useStatusBar();
  return (
    <View style={styles.fill}>
      <SceneBackground />
      <ScrollView contentContainerStyle={styles.content}>
        <HeadingDecor
          large
          defaultMargin
          titleId="AppFinalizeProfileGateTitle"
          color={shopGrey}
          style={styles.title}
        />
        <ParsedTextHtml
          center
          textId="AppFinalizeProfileGateBody"
          color={shopGrey}
          fontSize={15}
          style={styles.text}
        />
        <Button
          titleId="AppFinalizeProfileGateButton"
          outerStyle={styles.text}
          onPress={() => dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene()))}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingTop: 50, paddingHorizontal: 33, paddingBottom: TAB_NAVIGATION_HEIGHT },
  title: { marginBottom: 10 },
  text: { marginTop: 10, marginBottom: 20 },
});
