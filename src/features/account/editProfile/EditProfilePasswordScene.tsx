import { StyleSheet } from 'react-native';

import { getTextWithPlaceholder } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { Group } from '@/ui/layout/Group';

import { EditorForm } from './EditorForm';
import { editProfilePasswordRequest } from './editProfileActions';
import { InfoBox } from './InfoBox';

const bothPasswords = ['Password', 'NewPassword'] as const;
/**
 * Members who log in with Facebook or Apple have no password yet, so only the new one is asked for.
 */
const onlyNewPassword = ['NewPassword'] as const;

/** Says what the first password is good for. Without an address, it does not help yet. */
function FirstPasswordInfo() {
  const getText = useGetText();
  const email = useAppSelector(mitVeloraSelector.primaryEmail);
  const title = email
    ? getTextWithPlaceholder(getText, 'FirstPasswordText', 'email', email)
    : getText('FirstPasswordNeedsEmail');
  return (
    <Group style={styles.box}>
      <InfoBox title={title} />
    </Group>
  );
}

export function EditProfilePasswordScene() {
  const dispatch = useAppDispatch();
  const hasPassword = useAppSelector(mitVeloraSelector.hasPassword);
  return (
    <EditorForm
      titleId="MitVeloraEditProfilePasswordInfo"
      startValues={{ Password: '', NewPassword: '' }}
      fields={hasPassword ? bothPasswords : onlyNewPassword}
      onSave={(values) => dispatch(editProfilePasswordRequest(values))}
    >
      {!hasPassword && <FirstPasswordInfo />}
    </EditorForm>
  );
}

const styles = StyleSheet.create({ box: { marginTop: 20 } });
