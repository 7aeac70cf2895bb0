import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { images, type ImageConfig } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { TextView } from '../../ui/text/TextView';
import { colors } from '../../ui/theme/colors';
import { HeroicCondensed } from '../../ui/theme/fonts';

type Props = {
  count: number;
  /** What is counted, for those who hear the screen. */
  name: string | undefined;
  canLower: boolean;
  canRaise: boolean;
  onChange: (count: number) => void;
};

/** Minus, the count, plus. */
export const QuantityStepper = ({ count, name, canLower, canRaise, onChange }: Props) => (
  <View style={styles.row}>
    <Step
      name={`− ${name}`}
      icon={images.buttonMinusCircle}
      enabled={canLower}
      onPress={() => onChange(count - 1)}
    />
    <TextView
      center
      noPadding
      text={String(count)}
      colorId="shopGrey"
      font={font}
      style={styles.count}
    />
    <Step
      name={`+ ${name}`}
      icon={images.buttonPlusCircle}
      enabled={canRaise}
      onPress={() => onChange(count + 1)}
    />
  </View>
);

type StepProps = { name: string; icon: ImageConfig; enabled: boolean; onPress: () => void };

const Step = ({ name, icon, enabled, onPress }: StepProps) => (
  <ButtonWrapper aria-label={name} disabled={!enabled} hitSlop={6} onPress={onPress}>
    <Img
      imageConfig={icon}
      width={40}
      tintColor={colors.identity[enabled ? 'gold' : 'greyUltraLight']}
    />
  </ButtonWrapper>
);

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 24, lineHeight: 28 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  count: { width: 40 },
});
