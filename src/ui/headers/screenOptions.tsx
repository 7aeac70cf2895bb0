import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useRef } from 'react';
import { Pressable, StyleSheet, type PressableStateCallbackType } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey, SceneParams } from '@/navigation/scenes/sceneParams';
import { headerInset } from '@/platform/headerInset';
import { closeByEscape } from '@/platform/keyboardAccess';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import { InFront } from './InFront';

type Target<Key extends SceneKey = SceneKey> = { navigateTo?: Key; params?: SceneParams[Key] };

type Kind = 'back' | 'mapBack' | 'close';

type ButtonProps = { kind: Kind; onPress: () => void };

function RoundButton({ kind, onPress }: ButtonProps) {
  const getText = useGetText();
  return (
    <Pressable
      role="button"
      aria-label={getText(kind === 'close' ? 'MODAL_CLOSE_BUTTON' : 'BACK_BUTTON')}
      hitSlop={8}
      onPress={onPress}
      style={roundStyle}
      {...(kind === 'close' && closeByEscape)}
    >
      <Img imageConfig={pictures[kind]} gold={kind === 'close'} />
    </Pressable>
  );
}

const pictures = {
  back: images.navBackNew,
  mapBack: images.navPilkoBack,
  close: images.cross,
};

const HeaderButton = (props: ButtonProps) => (
  <InFront isPart style={styles.inset}>
    <RoundButton {...props} />
  </InFront>
);

/**
 * Runs the action only if the screen is in front: a second tap would also close the screen below.
 */
function useInFront(action: () => void) {
  const navigation = useNavigation();
  return () => void (navigation.isFocused() && action());
}

/** The round back button of a header. The map has its own picture for it. */
function HeaderBackButton() {
  const goBack = useInFront(useNavigation().goBack);
  const kind = useRoute().name === 'MAP_TAB_SCENE' ? 'mapBack' : 'back';
  return <HeaderButton kind={kind} onPress={goBack} />;
}

/** The round close button of a header. It opens the given screen, or goes back without one. */
function HeaderCloseButton({ navigateTo, params, onPress }: Target & { onPress?: () => void }) {
  const close = useInFront(() =>
    navigateTo ? navigationService.navigate(navigateTo, params) : navigationService.goBack(),
  );
  return <HeaderButton kind="close" onPress={onPress ?? close} />;
}

/**
 * The close button that full-screen modals and sheets draw themselves. Only the first press counts.
 */
export function HeaderRoundCloseButton({ navigateTo, params }: Target) {
  const navigation = useNavigation();
  const pressed = useRef(false);
  const close = () => {
    if (pressed.current) return;
    pressed.current = true;
    if (navigateTo) navigationService.navigate(navigateTo, params);
    else navigation.goBack();
  };
  return <RoundButton kind="close" onPress={close} />;
}

export const headerLeft = () => <HeaderBackButton />;
export const headerRight = ({ onPress }: { onPress?: () => void } = {}) => (
  <HeaderCloseButton onPress={onPress} />
);

/** With an empty title, screen readers would announce a heading without text. */
const noTitle = { title: '', headerTitle: () => null };

/** Without this, iOS 26 draws a glass background around our round buttons. */
const withoutGlass: NativeStackNavigationOptions = {
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
};

/** A transparent header with the round back button. */
export const StackOptionsHeaderLeft: NativeStackNavigationOptions = {
  headerShown: true,
  headerTransparent: true,
  ...noTitle,
  headerBackTitle: '',
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: colors.identity.gold,
  headerLeft,
  ...withoutGlass,
};

/**
 * A transparent header with the round close button. It opens the given screen, or goes back without
 * one.
 */
export const getStackOptionsHeaderRight = <Key extends SceneKey>(
  navigateTo?: Key,
  params?: SceneParams[Key],
): NativeStackNavigationOptions => ({
  headerShown: true,
  headerTransparent: true,
  ...noTitle,
  headerBackVisible: false,
  headerLeft: () => null,
  headerRight: () => <HeaderCloseButton navigateTo={navigateTo} params={params} />,
  ...withoutGlass,
});

const roundStyle = ({ pressed }: PressableStateCallbackType) => [
  styles.round,
  pressed && styles.pressed,
];

const styles = StyleSheet.create({
  inset: { marginHorizontal: headerInset },
  round: {
    ...boxShadow,
    alignItems: 'center',
    backgroundColor: colors.identity.white,
    borderRadius: 21,
    elevation: 4,
    height: 42,
    justifyContent: 'center',
    width: 42,
  },
  pressed: { opacity: 0.7 },
});
