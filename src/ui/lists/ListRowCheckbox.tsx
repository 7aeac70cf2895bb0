import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Icon } from '@/ui/images/Icon';
import type { ImageKey } from '@/ui/images/images';
import type { Grouped } from '@/ui/layout/Group';
import { AnimatedGroupFade } from '@/ui/spinner/AnimatedGroupFade';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { ListIconBox } from './ListIconBox';
import { rowText } from './rowText';

const titleColors = { light: colors.identity.shopGrey, dark: colors.identity.ivory };

type Behaviour<Value> =
  | { behavior?: 'checkbox'; value?: undefined; onChange?: (checked: boolean) => void }
  /** The mark depends only on `checked`. */
  | { behavior: 'radio'; value: Value; onChange?: (value: Value) => void };

type ListRowCheckboxProps<Value> = Behaviour<Value> & {
  title?: string;
  titleId?: TextId;
  checked?: boolean;
  icon?: ImageKey;
  checkedIcon?: ImageKey;
  theme?: keyof typeof titleColors;
  grouped?: Grouped;
  /** Replaces the usual border. */
  bottomBorder?: StyleProp<ViewStyle>;
};

/** A row with a check mark. */
export function ListRowCheckbox<Value>(props: ListRowCheckboxProps<Value>) {
  const { title, titleId, checked = false, icon, checkedIcon = 'checkmark', grouped } = props;
  const [marked, setMarked] = useState(checked);
  const [given, setGiven] = useState(checked);
  if (checked !== given) {
    setGiven(checked);
    setMarked(checked);
  }
  const press = () => {
    if (props.behavior === 'radio') return props.onChange?.(props.value);
    setMarked(!marked);
    props.onChange?.(!marked);
  };
  return (
    <ButtonWrapper
      role={props.behavior ?? 'checkbox'}
      aria-checked={marked}
      style={[styles.row, props.bottomBorder ?? styles.border]}
      onPress={press}
    >
      {icon && <ListIconBox icon={icon} borderTop={Boolean(props.bottomBorder && grouped?.tail)} />}
      <View style={styles.title}>
        <TextPlain
          caps
          text={title}
          textId={titleId}
          color={titleColors[props.theme ?? 'light']}
          textStyle={rowText}
        />
      </View>
      <View style={styles.mark}>
        <AnimatedGroupFade show={marked} durationIn={300} durationOut={300} style={styles.fade}>
          <Icon gold name={checkedIcon} style={styles.raised} />
        </AnimatedGroupFade>
      </View>
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 54 },
  border: { borderBottomWidth: 1, borderColor: colors.context.brdLight },
  title: { flex: 1, justifyContent: 'center' },
  mark: { width: 54, alignItems: 'flex-end', justifyContent: 'center' },
  fade: { justifyContent: 'center' },
  raised: { top: -2 },
});
