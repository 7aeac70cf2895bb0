import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Frame } from '@/ui/layout/Frame';
import { Group } from '@/ui/layout/Group';
import { TextPlain } from '@/ui/text/TextPlain';

import { EditorForm } from './EditorForm';
import { editProfileEmailRequest } from './editProfileActions';
import { InfoBox } from './InfoBox';
import { useEditedContact } from './useEditedContact';

export function EditProfileEmailScene({ route }: SceneProps<'EDIT_PROFILE_EMAIL_SCENE'>) {
  const dispatch = useAppDispatch();
  const { email = '' } = useEditedContact(route.params);
  const hasPassword = useAppSelector(mitVeloraSelector.hasPassword);
  return (
    <EditorForm
      titleId="MitVeloraEditProfileEmailNavTitle"
      startValues={{ Email: email }}
      onSave={(values) => dispatch(editProfileEmailRequest(values, route.params.isEditContact))}
      footer={
        <Frame style={styles.info}>
          <TextPlain center gold textId="MitVeloraEditProfileEmailInfo" />
        </Frame>
      }
    >
      {hasPassword && (
        <Group style={styles.box}>
          <InfoBox titleId="MitVeloraEditProfileEmailInfoBoxTitle" />
        </Group>
      )}
    </EditorForm>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 20 },
  info: { marginVertical: 20 },
});
