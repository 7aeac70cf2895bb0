import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { LogInComponent } from '@/features/account/login/LogInComponent';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  /** Receives the height of the content in points. */
  setHeight: (height: number) => void;
};

const { black, white } = colors.identity;

/** Shown over the picture of a benefit if the user is not logged in. */
export function LoginOverlay({ setHeight }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.veil}>
      <View style={{ height: top }} />
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.column}
      >
        <Heading center titleId="ZulBenefitLogIn" color={white} size="large" />
        <TextPlain center white size="medium" textId="ZulBenefitMissingLogin" />
        <LogInComponent shyButton context={MitVeloraFlowContexts.NORMAL} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: colors.toRgba(black, 0.8) },
  column: { paddingTop: 50, paddingHorizontal: 30 },
});
