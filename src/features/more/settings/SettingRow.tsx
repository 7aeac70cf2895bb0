import { StyleSheet, View } from 'react-native';

import { copyAndShow, showDeveloperMessage } from '@/core/alerts/copyAndShow';
import { useGetText } from '@/core/language/useGetText';
import { Button } from '@/ui/buttons/Button';
import { UISwitch } from '@/ui/controls/UISwitch';
import { UIInput } from '@/ui/forms/UIInput';
import { ListSectionHeader } from '@/ui/lists/ListSectionHeader';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { SettingChoice } from './SettingChoice';
import type { Setting } from './settingsItems';

type Plain = Exclude<Setting, { kind: 'choice' }>;
type Props<Row> = { setting: Row; onChange: () => void };

function Control({ setting, onChange }: Props<Plain>) {
  const title = useGetText()(setting.titleId);
  if (setting.kind === 'switch') {
    const change = (value: boolean) => {
      setting.entry.set(value);
      onChange();
    };
    return <UISwitch aria-label={title} value={setting.entry.get() ?? false} onChange={change} />;
  }
  if (setting.kind === 'text') {
    const change = (value: string) => setting.entry.set(value);
    return (
      <View style={styles.field}>
        <UIInput
          type="email"
          placeHolder={title}
          value={setting.entry.get() ?? ''}
          onChange={change}
        />
      </View>
    );
  }
  const copy = () => {
    const token = setting.entry.get();
    if (!token) return showDeveloperMessage('No push token found to copy to clipboard');
    return copyAndShow(token, 'Push token copied to clipboard');
  };
  return <Button title="Copy to clipboard" size="small" style={styles.button} onPress={copy} />;
}

/** One setting with its control. */
export function SettingRow({ setting, onChange }: Props<Setting>) {
  if (setting.kind === 'choice') {
    return (
      <View>
        <ListSectionHeader titleId={setting.titleId} />
        <SettingChoice showsValue icon="info" setting={setting} onChange={onChange} />
      </View>
    );
  }
  return (
    <View style={[styles.row, setting.kind === 'text' && styles.column]}>
      {/* Hidden because the control has the same name for screen readers. */}
      <View aria-hidden={setting.kind !== 'copy'} style={styles.title}>
        <TextPlain size="large" textId={setting.titleId} />
      </View>
      <Control setting={setting} onChange={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderTopWidth: 1,
    borderColor: colors.context.brdLight,
    flexDirection: 'row',
    gap: 16,
    minHeight: 60,
    paddingVertical: 8,
  },
  column: { alignItems: 'stretch', flexDirection: 'column', gap: 0 },
  title: { flexGrow: 1, flexShrink: 1 },
  field: { alignSelf: 'stretch' },
  button: { borderRadius: 24, paddingHorizontal: 14 },
});
