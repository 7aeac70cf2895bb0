import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = {
  name: string;
  hasPrevious: boolean;
  hasNext: boolean;
  onChange: (step: -1 | 1) => void;
};

/** The name of the month between two arrows that change it. */
export const MonthSwitch = ({ name, hasPrevious, hasNext, onChange }: Props) => (
  <View style={styles.row}>
    <Arrow step={-1} name={name} enabled={hasPrevious} onChange={onChange} />
    <TextView
      caps
      center
      noPadding
      text={name}
      colorId="shopGrey"
      font={font}
      style={styles.name}
    />
    <Arrow step={1} name={name} enabled={hasNext} onChange={onChange} />
  </View>
);

type ArrowProps = Pick<Props, 'name' | 'onChange'> & { step: -1 | 1; enabled: boolean };

const Arrow = ({ step, name, enabled, onChange }: ArrowProps) => (
  <ButtonWrapper
    aria-label={step < 0 ? `← ${name}` : `${name} →`}
    disabled={!enabled}
    style={styles.arrow}
    onPress={() => onChange(step)}
  >
    <Img
      imageConfig={images.chevronRight}
      tintColor={colors.identity[enabled ? 'gold' : 'greyUltraLight']}
      style={step < 0 && styles.turned}
    />
  </ButtonWrapper>
);

const font = condensed(24, 28);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 14 },
  name: { flex: 1 },
  arrow: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ scaleX: -1 }] },
});
