import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useEqualSelector } from '@/core/store/hooks';
import { trackingConsentService } from '@/engagement/consent/trackingConsentService';
import { SettingChoice } from '@/features/more/settings/SettingChoice';
import { settingsItems } from '@/features/more/settings/settingsItems';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { hasVendor } from '@/platform/hasVendor';
import { Page } from '@/ui/layout/Page';
import { ListRowClear } from '@/ui/lists/ListRowClear';

import { MoreFooter } from './MoreFooter';
import { moreSceneSelector } from './moreSlice';

/** The last tab, with links that belong to no other feature. */
export function MoreTabScene() {
  const dispatch = useAppDispatch();
  const links = useEqualSelector(moreSceneSelector.links);
  // A link without a title has not been translated yet.
  const named = links.filter(({ title }) => title);

  return (
    <Page style={styles.content}>
      <View style={styles.onePart} />
      <View>
        <SettingChoice setting={settingsItems.language} />
        <ListRowClear
          titleId="MitVeloraNotificationNavTitle"
          onPress={() => dispatch(appLinkRequest(mitVeloraScenes.getNotificationScene()))}
        />
        {hasVendor('USERCENTRICS_SETTINGS_ID') && (
          <ListRowClear
            titleId="MitVeloraTrackingConsentNavTitle"
            onPress={() => void trackingConsentService.showConsentOverlay()}
          />
        )}
        {named.map(({ id, title, link }) => (
          <ListRowClear key={id} title={title} link={link} />
        ))}
      </View>
      <View style={[styles.onePart, styles.footer]}>
        <MoreFooter />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 40 },
  footer: { paddingTop: 20 },
  onePart: { flexGrow: 1, justifyContent: 'center' },
});
