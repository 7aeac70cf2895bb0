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
  /** The names of the properties that hold an option's value and its text. */
  valueField?: string;
  textField?: string;
  headerTitle?: string;
  headerTitleId?: TextId;
  /** The theme of the list. */
  theme?: string;
  /** Closes the list after a choice. */
  navigateOnChange?: boolean;
  onChange: (value: Value) => void;
};

type SelectRenderProps<Value> = Own<Value> & {
  /** An empty object while nothing is selected. */
  selected: object;
  onNavigate: () => void;
};

type UISelectProps<Value> = Own<Value> &
  Omit<UIInputProps, 'value' | 'onChange' | 'theme'> & {
    /** Replaces the field that opens the list. */
    selectRender?: (props: SelectRenderProps<Value>) => ReactNode;
  };

/** A field whose value is selected from a list on a separate screen. */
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
