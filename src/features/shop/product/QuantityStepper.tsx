import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { LiveText } from '@/ui/text/LiveText';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = {
  count: number;
  /** The name of the product, for screen readers. */
  name: string | undefined;
  canLower: boolean;
  canRaise: boolean;
  onChange: (count: number) => void;
};

/** A quantity between a minus and a plus button. */
export const QuantityStepper = ({ count, name, canLower, canRaise, onChange }: Props) => (
  <View style={styles.row}>
    <Step name={`− ${name}`} enabled={canLower} onPress={() => onChange(count - 1)} />
    <LiveText
      center
      noPadding
      text={String(count)}
      colorId="shopGrey"
      font={font}
      style={styles.count}
    />
    <Step name={`+ ${name}`} isPlus enabled={canRaise} onPress={() => onChange(count + 1)} />
  </View>
);

type StepProps = { name: string; isPlus?: boolean; enabled: boolean; onPress: () => void };

function Step({ name, isPlus, enabled, onPress }: StepProps) {
  const color = colors.identity[enabled ? 'gold' : 'greyUltraLight'];
  const stroke = [styles.stroke, { backgroundColor: color }];
  return (
    <ButtonWrapper
      aria-label={name}
      disabled={!enabled}
      hitSlop={6}
      style={[styles.step, { borderColor: color }]}
      onPress={onPress}
    >
      <View style={stroke} />
      {isPlus && <View style={[stroke, styles.upright]} />}
    </ButtonWrapper>
  );
}

const font = condensed(24, 28);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  count: { width: 40 },
  step: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 21,
    backgroundColor: colors.identity.white,
  },
  stroke: { position: 'absolute', width: 15, height: 2, borderRadius: 1 },
  upright: { transform: [{ rotate: '90deg' }] },
});
