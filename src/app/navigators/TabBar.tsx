import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import type { TabKey } from '@/navigation/navigationService';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { MIN_TAB_INSET, TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

type TabItem = {
  icon: ImageConfig;
  textId: TextId;
  /** The name in the usage statistics. */
  trackingName: string;
  /** The raised button in the middle, without a visible label. */
  isMain?: boolean;
};

const tabItems: Record<TabKey, TabItem> = {
  ZUL_HOME_TAB: { icon: images.newNavZul, textId: 'AppTabNavigationZul', trackingName: 'zul' },
  MIT_VELORA_TAB: {
    icon: images.newNavMitvelora,
    textId: 'AppTabNavigationMitVelora',
    trackingName: 'mit_velora',
  },
  HOME_TAB: {
    icon: images.newNavPilkos,
    textId: 'DrawerTitleHome',
    trackingName: 'home',
    isMain: true,
  },
  SHOP_PRODUCTS_TAB: {
    icon: images.newNavShop,
    textId: 'AppTabNavigationShop',
    trackingName: 'shop',
  },
  MORE_TAB: { icon: images.newNavMore, textId: 'AppTabNavigationMore', trackingName: 'mere' },
};

type TabButtonProps = { tab: TabKey; selected: boolean; onPress: () => void };

function TabButton({ tab, selected, onPress }: TabButtonProps) {
  const getText = useGetText();
  const { icon, textId, isMain } = tabItems[tab];
  const { gold, greyExtraLight } = colors.identity;
  return (
    <ButtonWrapper
      role="tab"
      aria-label={getText(textId)}
      aria-selected={selected}
      onPress={onPress}
      style={styles.item}
    >
      <Img
        imageConfig={icon}
        tintColor={selected ? gold : greyExtraLight}
        style={isMain && styles.raised}
      />
      {!isMain && (
        <TextPlain
          textId={textId}
          center
          noPadding
          numberOfLines={1}
          color={greyExtraLight}
          style={styles.labelBox}
          textStyle={styles.label}
        />
      )}
    </ButtonWrapper>
  );
}

/** The tab bar with five buttons. The home icon is on an oval that rises above the bar. */
export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const press = (key: string, tab: TabKey, selected: boolean) => {
    const { trackingName } = tabItems[tab];
    firebaseLogEvent('click', { Menu: trackingName, button: trackingName });
    // If the tab is already open, its stack reacts to this event by going back to its first screen.
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (!selected && !event.defaultPrevented) navigation.navigate(tab);
  };
  return (
    <View style={styles.bar}>
      <View style={styles.oval}>
        <Img imageConfig={images.navOval} />
      </View>
      <View
        role="tablist"
        style={[styles.row, { marginBottom: Math.max(insets.bottom, MIN_TAB_INSET) }]}
      >
        {state.routes.map(({ key, name }, index) => {
          const tab = name as TabKey;
          const selected = index === state.index;
          return (
            <TabButton
              key={key}
              tab={tab}
              selected={selected}
              onPress={() => press(key, tab, selected)}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: colors.identity.white,
    elevation: 2,
    shadowColor: colors.context.tabShadow,
    shadowOffset: { width: 0, height: -6 },
    shadowOpacity: 0.7,
    shadowRadius: 8,
    width: '100%',
  },
  row: { flexDirection: 'row', height: TAB_NAVIGATION_HEIGHT },
  item: { alignItems: 'center', flex: 1, gap: 2, justifyContent: 'flex-end', paddingBottom: 5 },
  raised: { marginBottom: 12 },
  labelBox: { maxWidth: '100%' },
  label: { fontSize: 11, lineHeight: 12 },
  /** The picture contains its shadow: only some phones draw one along an outline. */
  oval: {
    alignItems: 'center',
    bottom: '100%',
    marginBottom: -1,
    pointerEvents: 'none',
    position: 'absolute',
    width: '100%',
  },
});
