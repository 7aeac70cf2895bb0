import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { trackingConsentService } from '@/engagement/consent/trackingConsentService';
import { SettingChoice } from '@/features/more/settings/SettingChoice';
import { settingsItems } from '@/features/more/settings/settingsItems';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { Frame } from '@/ui/layout/Frame';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { ListRowClear } from '@/ui/lists/ListRowClear';

import { MoreFooter } from './MoreFooter';
import { moreSceneSelector } from './moreSlice';

/** The last tab: what belongs to no feature. */
export function MoreTabScene() {
  const dispatch = useAppDispatch();
  const links = useEqualSelector(moreSceneSelector.links);
  const { top } = useSafeAreaInsets();

  return (
    <Layout>
      <SceneBackground />
      <OverflowScrollView contentContainerStyle={[styles.content, { paddingTop: top + 20 }]}>
        <View style={styles.onePart} />
        <Frame narrow>
          <SettingChoice setting={settingsItems.language} />
          <ListRowClear
            titleId="MitVeloraNotificationNavTitle"
            onPress={() => dispatch(appLinkRequest(mitVeloraScenes.getNotificationScene()))}
          />
          <ListRowClear
            titleId="MitVeloraTrackingConsentNavTitle"
            onPress={() => void trackingConsentService.showConsentOverlay()}
          />
          {links.map(({ id, title, link }) => (
            <ListRowClear key={id} title={title} link={link} />
          ))}
        </Frame>
        <View style={[styles.onePart, styles.footer]}>
          <MoreFooter />
        </View>
      </OverflowScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  /** Clear of the lantern that rises above the tab bar. */
  content: { paddingBottom: 20 },
  footer: { paddingTop: 20 },
  onePart: { flexGrow: 1, justifyContent: 'center' },
});
