/*
 * Fades the console in and out by a store flag, in builds whose configuration allows it.
 */
import { StyleSheet } from 'react-native';

import { buildConfig } from '@/core/config/buildConfig';
import { dormantFlagSelectors } from '@/core/dormant/mainFlags';
import { useAppSelector } from '@/core/store/hooks';
import { lazyOptional } from '@/ui/layout/lazyOptional';
import { AnimatedGroupFade } from '@/ui/spinner/AnimatedGroupFade';

const Console = lazyOptional(async () => {
  // A static import would load the console's code together with this module.
  const part = await import('./Console');
  return part.Console;
});

/** Shows the developers' console above all screens. Its code is loaded when needed. */
export function ConsoleOverlay() {
  const show = useAppSelector(dormantFlagSelectors.showConsole);
  // Comes after the selector hook, so the hooks run in the same order on each render.
  if (!buildConfig.useAppConsole) return null;
  return (
    <AnimatedGroupFade show={show} style={styles.layer}>
      <Console />
    </AnimatedGroupFade>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 21 } });
