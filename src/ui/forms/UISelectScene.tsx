import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Group } from '@/ui/layout/Group';
import { Page } from '@/ui/layout/Page';
import { ListRowCheckbox } from '@/ui/lists/ListRowCheckbox';
import { PageTitle } from '@/ui/text/PageTitle';

import { readMember } from './selectOptions';

/** The list of options of a select field. */
export function UISelectScene({ route }: SceneProps<'UI_SELECT_SCENE'>) {
  const {
    options,
    valueField = 'Value',
    textField = 'Title',
    title,
    titleId,
    navigateOnChange,
  } = route.params;
  const theme = route.params.theme === 'dark' ? 'dark' : 'light';
  const onChange = route.params.onChange as (value: unknown) => void;
  const [selected, setSelected] = useState(route.params.value);

  const pick = (value: unknown) => {
    if (value === selected) return;
    setSelected(value);
    onChange(value);
    if (navigateOnChange) navigationService.resetTab('HOME_TAB');
  };

  return (
    <Page header="floating" background={{ theme }} style={styles.content}>
      <Group role="radiogroup">
        <PageTitle
          adjustsFontSizeToFit
          size="xl"
          numberOfLines={2}
          title={title}
          titleId={titleId as TextId}
        />
        {options.map((option, index) => (
          <ListRowCheckbox
            key={index}
            behavior="radio"
            theme={theme}
            title={String(readMember(option, textField) ?? '')}
            value={readMember(option, valueField)}
            checked={readMember(option, valueField) === selected}
            onChange={pick}
          />
        ))}
      </Group>
    </Page>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 30 } });
