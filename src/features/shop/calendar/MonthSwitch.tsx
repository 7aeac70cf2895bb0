import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { LiveText } from '@/ui/text/LiveText';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = {
  name: string;
  previous: string | undefined;
  next: string | undefined;
  onChange: (step: -1 | 1) => void;
};

/** The name of the month between arrows to the months before and after it. */
export const MonthSwitch = ({ name, previous, next, onChange }: Props) => (
  <View style={styles.row}>
    <Arrow step={-1} name={previous} onChange={onChange} />
    <LiveText
      caps
      center
      noPadding
      text={name}
      colorId="shopGrey"
      font={font}
      style={styles.name}
    />
    <Arrow step={1} name={next} onChange={onChange} />
  </View>
);

type ArrowProps = Pick<Props, 'onChange'> & {
  step: -1 | 1;
  /** The month that the arrow opens. */
  name: string | undefined;
};

const Arrow = ({ step, name = '', onChange }: ArrowProps) => (
  <ButtonWrapper
    aria-label={step < 0 ? `← ${name}` : `${name} →`}
    aria-hidden={!name}
    disabled={!name}
    style={styles.arrow}
    onPress={() => onChange(step)}
  >
    <Img
      imageConfig={images.chevronRight}
      tintColor={colors.identity[name ? 'gold' : 'greyUltraLight']}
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
