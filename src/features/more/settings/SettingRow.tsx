import { StyleSheet, View } from 'react-native';

import { copyAndShow, showDeveloperMessage } from '@/core/alerts/copyAndShow';
import { useGetText } from '@/core/language/useGetText';
import { useStored } from '@/core/storage/useStored';
import { Button } from '@/ui/buttons/Button';
import { UISwitch } from '@/ui/controls/UISwitch';
import { UIInput } from '@/ui/forms/UIInput';
import { ListSectionHeader } from '@/ui/lists/ListSectionHeader';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { SettingChoice } from './SettingChoice';
import type { Setting } from './settingsItems';

type Plain = Exclude<Setting, { kind: 'choice' }>;

function Control({ setting }: { setting: Plain }) {
  const title = useGetText()(setting.titleId);
  const value = useStored<boolean | string | null>(setting.entry);
  if (setting.kind === 'switch') {
    const change = (next: boolean) => setting.entry.set(next);
    return <UISwitch aria-label={title} value={Boolean(value)} onChange={change} />;
  }
  if (setting.kind === 'text') {
    const change = (next: string) => setting.entry.set(next);
    return (
      <View style={styles.field}>
        <UIInput type="email" placeHolder={title} value={String(value ?? '')} onChange={change} />
      </View>
    );
  }
  const copy = () => {
    const token = setting.entry.get();
    if (!token) return showDeveloperMessage('No push token found to copy to clipboard');
    return copyAndShow(token, 'Push token copied to clipboard');
  };
  return (
    <Button
      caps={false}
      title="Copy to clipboard"
      size="small"
      style={styles.button}
      onPress={copy}
    />
  );
}

/** One setting with its control. */
export function SettingRow({ setting }: { setting: Setting }) {
  if (setting.kind === 'choice') {
    return (
      <View>
        <ListSectionHeader titleId={setting.titleId} />
        <SettingChoice showsValue icon="info" setting={setting} />
      </View>
    );
  }
  return (
    <View style={[styles.row, setting.kind === 'text' && styles.column]}>
      {/* Hidden because the control has the same name for screen readers. */}
      <View aria-hidden={setting.kind !== 'copy'} style={styles.title}>
        <TextPlain size="large" textId={setting.titleId} />
      </View>
      <Control setting={setting} />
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
  button: { paddingHorizontal: 14 },
});
