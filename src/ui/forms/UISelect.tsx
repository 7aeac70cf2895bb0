import type { ReactNode } from 'react';

import type { TextId } from '@/core/language/textIds';
import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { readMember } from './selectOptions';
import { UIInput, type UIInputProps } from './UIInput';

type Own<Value> = {
  options: readonly object[];
  value?: Value;
  /** The members that hold an option's value and its text. */
  valueField?: string;
  textField?: string;
  headerTitle?: string;
  headerTitleId?: TextId;
  /** Of the list that opens. */
  theme?: string;
  /** A choice closes the list. */
  navigateOnChange?: boolean;
  onChange: (value: Value) => void;
};

type SelectRenderProps<Value> = Own<Value> & {
  /** An empty record while nothing is chosen. */
  selected: object;
  onNavigate: () => void;
};

type UISelectProps<Value> = Own<Value> &
  Omit<UIInputProps, 'value' | 'onChange' | 'theme'> & {
    /** Draws something else that opens the list. */
    selectRender?: (props: SelectRenderProps<Value>) => ReactNode;
  };

/** A field whose value is chosen from a list on a screen of its own. */
export function UISelect<Value>({ selectRender, ...props }: UISelectProps<Value>) {
  const {
    options,
    value,
    valueField = 'Value',
    textField = 'Title',
    headerTitle,
    headerTitleId,
    theme = 'light',
    navigateOnChange,
    onChange,
    ...field
  } = props;
  const dispatch = useAppDispatch();
  const selected = options.find((option) => readMember(option, valueField) === value);

  const openList = () =>
    dispatch(
      appLinkRequest(
        scenes.getUISelectScene({
          options: [...options],
          title: headerTitle,
          titleId: headerTitleId,
          value: selected && readMember(selected, valueField),
          valueField,
          textField,
          navigateOnChange,
          theme,
          onChange: (next: Value) => {
            if (navigateOnChange) dispatch(popRequest());
            onChange(next);
          },
        }),
      ),
    );

  if (selectRender) {
    return selectRender({ ...props, theme, selected: selected ?? {}, onNavigate: openList });
  }
  return (
    <UIInput
      {...field}
      blocked
      showIconRight
      value={selected ? String(readMember(selected, textField) ?? '') : ''}
      onPress={openList}
    />
  );
}
